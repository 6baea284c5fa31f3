import { ThemeFoodData } from './ThemeFoodData';

/** What an event knows of the puzzle. */
export class ThemePuzzleData extends ThemeFoodData {}
