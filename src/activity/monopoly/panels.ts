/*
 * Ties 117 to its view name and 'dice'; `satisfies` checks the shape.
 */
import type { Panels } from '../theme/ThemePanels';

export default { 117: ['MonopolyView', 'dice'] } satisfies Panels;
