import { ThemePuzzleData } from './ThemePuzzleData';

/** What an event knows of trees, red packets, and days that are signed and shared. */
export class ThemeFestivalsData extends ThemePuzzleData {}
