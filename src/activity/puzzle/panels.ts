/*
 * Ties number 205 to the puzzle's page.
 */
import type { Panels } from '../theme/ThemePanels';

export default { 205: ['SpringPuzzleView', 'puzzle'] } satisfies Panels;
