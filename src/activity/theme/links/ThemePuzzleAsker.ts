import { ThemeFoodAsker } from './ThemeFoodAsker';

/** Asks for the puzzle. */
export class ThemePuzzleAsker extends ThemeFoodAsker {}
