/*
 * Maps two numeric panel keys to pairs of view name and word.
 */
import type { Panels } from '../theme/ThemePanels';

export default { 110: ['ThemeLuckyBagView', 'treasure'], 118: ['LuckBagTaskView', 'tasks'] } satisfies Panels;
