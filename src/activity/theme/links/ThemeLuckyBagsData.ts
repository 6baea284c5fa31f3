import { ThemeShopsData } from './ThemeShopsData';

/** What an event knows of the lucky bags and their tasks. */
export class ThemeLuckyBagsData extends ThemeShopsData {
  constructor() {
    super();
    this.hands('ThemeLuckyBagModel.onLuckyBagUpdate', { 110: 929 });
  }
}
