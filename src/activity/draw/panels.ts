/*
 * Maps panel numbers to their views, checked against `Panels`.
 */
import type { Panels } from '../theme/ThemePanels';

export default { 105: ['LimitedTimeDrawView', 'summon'], 165: ['ElfFightDrawView', 'pets'] } satisfies Panels;
