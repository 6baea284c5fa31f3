/*
 * Maps the key 159 to DawnUnrealView, paired with 'time'.
 */
import type { Panels } from '../theme/ThemePanels';

export default { 159: ['DawnUnrealView', 'time'] } satisfies Panels;
