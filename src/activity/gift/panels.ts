/*
 * Gives event 158 the panel GodAdvGiftView, paired with the name 'treasure'.
 */
import type { Panels } from '../theme/ThemePanels';

export default { 158: ['GodAdvGiftView', 'treasure'] } satisfies Panels;
