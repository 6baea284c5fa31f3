/*
 * Lists AbyssView under 122, the number that ThemeActivityView is opened with.
 */
import type { Panels } from '../theme/ThemePanels';

export default { 122: ['AbyssView', 'ruins'] } satisfies Panels;
