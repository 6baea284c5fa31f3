import { ThemeNewYearData } from './ThemeNewYearData';

/** What an event knows of what players cook. */
export class ThemeFoodData extends ThemeNewYearData {}
