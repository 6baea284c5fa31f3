/*
 * Gives activities 137 and 150 the same entry, the view FatefulDuelEnterView with 'battle'.
 */
import type { Panels } from '../theme/ThemePanels';

export default { 137: ['FatefulDuelEnterView', 'battle'], 150: ['FatefulDuelEnterView', 'battle'] } satisfies Panels;
