import { ThemeStoriesAsker } from './ThemeStoriesAsker';

/** Asks for what events sell, exchange and rebate. */
export class ThemeShopsAsker extends ThemeStoriesAsker {}
