import { ThemePagesAsker } from './ThemePagesAsker';

/** Asks for summons. */
export class ThemeDrawsAsker extends ThemePagesAsker {}
