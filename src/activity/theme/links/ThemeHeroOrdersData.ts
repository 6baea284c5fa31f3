import { ThemeLuckyBagsData } from './ThemeLuckyBagsData';

/** What an event knows of the orders for a hero. */
export class ThemeHeroOrdersData extends ThemeLuckyBagsData {
  constructor() {
    super();
    this.hands('HeroOrderModel.setData', { 138: 1483, 152: 1483 });
  }
}
