import { ThemeHeroOrdersData } from './ThemeHeroOrdersData';

/** What an event knows of offers for heroes and skins. */
export class ThemeHeroesData extends ThemeHeroOrdersData {
  constructor() {
    super();
    this.hands('CustomMadeModel.postMain', { 133: 1521 });
  }
}
