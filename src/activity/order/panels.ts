/*
 * Lets event types 138 and 152 open the same order view.
 */
import type { Panels } from '../theme/ThemePanels';

export default { 138: ['HeroOrderView', 'medal'], 152: ['HeroOrderView', 'medal'] } satisfies Panels;
