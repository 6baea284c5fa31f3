/*
 * Gives event 141 the panel CardFoodView, paired with the name 'cooking'.
 */
import type { Panels } from '../theme/ThemePanels';

export default { 141: ['CardFoodView', 'cooking'] } satisfies Panels;
