import type { gluttonfeast } from '../../../build/types/messages';
import { GuildDishGRankView } from './GuildDishGRankView';

/** By what they have done for the festival. */
export class GuildDishGRankZTView extends GuildDishGRankView {
  /** The number of the event, and its tab. */
  constructor(private readonly place: readonly number[]) {
    super();
  }

  protected override ask(show: (reply: Partial<gluttonfeast.S2c_CatClubRank>) => void): void {
    const [themeId = 0, tab = 0] = this.place;
    this.initDataCC().cc.askThemeClubs(themeId, tab, show);
  }
}
