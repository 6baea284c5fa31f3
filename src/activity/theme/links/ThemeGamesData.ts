import { ThemeFestivalsData } from './ThemeFestivalsData';

/** What an event knows of the small games. */
export class ThemeGamesData extends ThemeFestivalsData {}
