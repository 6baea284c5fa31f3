/*
 * Maps the number 156 to 'ExpeditionView' and 'ship', checked against Panels.
 */
import type { Panels } from '../theme/ThemePanels';

export default { 156: ['ExpeditionView', 'ship'] } satisfies Panels;
