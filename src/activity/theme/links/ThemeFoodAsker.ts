import { ThemeNewYearAsker } from './ThemeNewYearAsker';

/** Asks for what players cook. */
export class ThemeFoodAsker extends ThemeNewYearAsker {}
