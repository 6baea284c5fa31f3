import { ThemePagesData } from './ThemePagesData';

/** What an event knows of summons. */
export class ThemeDrawsData extends ThemePagesData {}
