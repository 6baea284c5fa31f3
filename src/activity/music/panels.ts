/*
 * Enters the music game's page under 168, together with 'play'.
 */
import type { Panels } from '../theme/ThemePanels';

export default { 168: ['MusicGameTabView', 'play'] } satisfies Panels;
