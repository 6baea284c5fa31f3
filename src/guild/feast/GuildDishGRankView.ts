/*
 * Lists the guilds in their order of rank, with the player's own guild fixed at the bottom. The
 * rows are asked for when the pane is added and filled in when the reply comes. Subclasses change
 * either the feast, through `initDataCC`, or the question, through `ask`.
 */
import type { gluttonfeast } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { full } from '../../ui/kit/look';
import { type Bound, toGuild } from './bind';
import type { GuildDishGRankItem } from './GuildDishGRankItem';

const skin = {
  self: { is: 'Self', ...full },
  scroll: {
    is: 'ListBox', ...full, bottom: 136, empty: '暂无排名', parts: { list: { is: 'List', rowClass: 'GuildDishGRankItem', column: { gap: 10 } } },
  },
  own: { is: 'GuildDishGRankItem', left: 0, right: 0, bottom: 0 },
} satisfies Parts;

/** The guilds by their pots, and the player's own below. */
export class GuildDishGRankView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  static readonly titleSource: string = '帮派排名';

  protected initDataCC(): Bound {
    return toGuild();
  }

  protected ask(show: (reply: Partial<gluttonfeast.S2c_CatClubRank>) => void): void {
    this.initDataCC().cc.askClubs(show);
  }

  override onAdded(): void {
    const { list, own } = this.ui;
    // Shows the own row as unranked until the reply is there.
    (own as GuildDishGRankItem).myData();
    this.ask(({ list: clubs = [], own: mine }) => {
      // The reply may come after the pane has been taken off the stage, and then there is nothing
      // left to fill.
      if (!this.stage) return;
      this.fillList(list, clubs);
      (own as GuildDishGRankItem).myData(mine);
    });
  }
}
