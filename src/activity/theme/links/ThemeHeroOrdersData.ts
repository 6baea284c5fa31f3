import { ThemeLuckyBagsData } from './ThemeLuckyBagsData';

/** What an event knows of the orders for a hero. */
export class ThemeHeroOrdersData extends ThemeLuckyBagsData {}
