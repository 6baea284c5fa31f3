import { ThemeLuckyBagsAsker } from './ThemeLuckyBagsAsker';

/** Asks for the orders for a hero. */
export class ThemeHeroOrdersAsker extends ThemeLuckyBagsAsker {}
