import { ThemeFestivalsAsker } from './ThemeFestivalsAsker';

/** Asks for the small games. */
export class ThemeGamesAsker extends ThemeFestivalsAsker {}
