import { ThemeHeroOrdersAsker } from './ThemeHeroOrdersAsker';

/** Asks for offers for heroes and skins. */
export class ThemeHeroesAsker extends ThemeHeroOrdersAsker {}
