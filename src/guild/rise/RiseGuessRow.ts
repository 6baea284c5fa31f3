/*
 * Draws one match with the votes for both clubs and lets the player support a side. Winner and own
 * guess arrive as club ids and are turned into sides for the two parts. A tap sends the guess, and
 * the answer replaces this match in the list of the model.
 */
import type { cclubleague } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full } from '../../ui/kit/look';
import { GuildRelicCtrl } from '../relic/GuildRelicCtrl';
import { GuildRelicModel } from '../relic/GuildRelicModel';

const skin = {
  self: { is: 'Self', width: 688, height: 290 },
  imgBack: { is: 'Picture', ...full, source: 'kit/ink' },
  versus: { is: 'RiseVersus', left: 0, right: 0, top: 0 },
  panel: { is: 'CmnGuess', left: 0, right: 0, top: 84, width: 688 },
} satisfies Parts;

/**
 * Gives 0 or 1 for the side and -1 for none. A missing or zero id is not searched for, as it could
 * match a club without an id.
 */
const sideOf = ({ club_infos = [] }: cclubleague.Pair, id?: number) => (id ? club_infos.findIndex(({ club_id }) => club_id === id) : -1);

/** A match, and for whom the members of all guilds are. */
export class RiseGuessRow extends BaseItemRender<cclubleague.Pair, typeof skin> {
  static override skin: object = skin;

  /** Both stand on the ground of the row. */
  protected override built(): void {
    this.ui.versus.ui.imgBack.visible = this.ui.panel.ui.ground.visible = false;
  }

  protected override dataChanged(): void {
    const { versus, panel } = this.ui, { data } = this, { club_infos: [one, other] = [], guness_cnt: [lVote = 0, rVote = 0] = [] } = data;
    // isVote counts from 1: 0 is no guess, 1 the left club and 2 the right one.
    const model = GuildRelicModel.ins(), winner = sideOf(data, data.win_club), isVote = sideOf(data, data.guness_club) + 1;
    const canGuess = model.getIsInPeakGuess && !data.win_club && (model.guessMainInfo.left_guness_cnt ?? 0) > 0;
    versus.show(one, other, undefined, winner < 0 ? undefined : (winner as 0 | 1));
    // Greyed when the player has no guess here and cannot make one. The panel reports sides from
    // 1, while guess takes an index from 0.
    panel.setData({
      isSupport: true, lVote, rVote, isVote, isGray: !isVote && !canGuess, fun: (side) => this.guess(side - 1),
    });
  }

  /** What it has become takes the place of the old one. */
  private guess(side: number) {
    // Group and index are taken at the tap, as the row may hold another match when the answer
    // comes.
    const { group_no, rise_index, club_infos = [] } = this.data, model = GuildRelicModel.ins(), club = club_infos[side];
    if (club) GuildRelicCtrl.ins().requestSetGuess(group_no, rise_index, club.club_id, ({ guness_info: now }) => {
      // The list is read at the time of the answer, so one that arrived in between is not
      // overwritten by an older copy.
      const { guessMainInfo: main } = model, rows = main.guness_info ?? [];
      if (now) main.guness_info = rows.map((one) => (one.group_no === group_no && one.rise_index === rise_index ? now : one));
    });
  }
}
