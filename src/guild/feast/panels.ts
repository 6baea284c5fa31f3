/*
 * Registers ThemeFeastView, together with 'hotpot', under the theme key 179.
 */
import type { Panels } from '../../activity/theme/ThemePanels';

export default { 179: ['ThemeFeastView', 'hotpot'] } satisfies Panels;
