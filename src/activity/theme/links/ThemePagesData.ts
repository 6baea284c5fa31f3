import { ThemeHeroesData } from './ThemeHeroesData';

/** What an event knows of the pages that are lists. */
export class ThemePagesData extends ThemeHeroesData {
  constructor() {
    super();
    this.hands('ChiefNotesModel.postUIInfo', { 128: 1278 });
  }
}
