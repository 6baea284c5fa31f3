import { ThemeHeroesAsker } from './ThemeHeroesAsker';

/** Asks for the pages that are lists. */
export class ThemePagesAsker extends ThemeHeroesAsker {}
