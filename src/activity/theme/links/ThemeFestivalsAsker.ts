import { ThemePuzzleAsker } from './ThemePuzzleAsker';

/** Asks for trees, red packets, and days that are signed and shared. */
export class ThemeFestivalsAsker extends ThemePuzzleAsker {}
