import { ThemeShopsAsker } from './ThemeShopsAsker';

/** Asks for the lucky bags and their tasks. */
export class ThemeLuckyBagsAsker extends ThemeShopsAsker {}
