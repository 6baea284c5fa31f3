/*
 * Draws one past guess: the stage, the two clubs, the club that was backed, the outcome and the
 * reward. The match lies within the guess as guness_info, and its club ids are looked up among its
 * own clubs to get a name and a winning side.
 */
import type { cclubleague } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../records/PropItemInfo';
import { RewardHelp } from '../../records/RewardHelp';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { colours, onPaper, rowBack } from '../../ui/kit/look';
import { GuildRelicModel } from '../relic/GuildRelicModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 216 },
  imgBack: rowBack,
  labStage: { is: 'Label', ...onPaper.strong, left: 20, top: 16 },
  labGuess: { is: 'Label', ...onPaper.note, left: 20, bottom: 14 },
  labResult: { is: 'Label', ...onPaper.strong, right: 20, top: 16 },
  labReward: { is: 'Label', ...onPaper.good, right: 20, bottom: 14 },
  versus: { is: 'RiseVersus', left: 8, right: 8, top: 50, height: 118 },
} satisfies Parts;

/** A match on which the player has guessed, and how that went. */
export class RisePastGuess extends BaseItemRender<cclubleague.Guess, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { labStage, labGuess, labResult, labReward, versus } = this.ui, { is_act, is_suc, rinfo, guness_info } = this.data;
    const { club_infos: clubs = [], guness_club, win_club } = guness_info, winner = clubs.findIndex(({ club_id }) => club_id === win_club);
    // is_act is turned into an index of the names first, as in the window for the result of a
    // match.
    labStage.text = Lang.RELIC_RISE_NAME[GuildRelicModel.ins().getStrongIndex(is_act)]!;
    // If the backed club is not among the two, the name is left empty and the lead words stand
    // alone.
    labGuess.text = Lang.RISE_GUESSED + (clubs.find(({ club_id }) => club_id === guness_club)?.club_name ?? '');
    // The missing winner is tested first. Otherwise a match still to be decided would read as a
    // wrong guess, since is_suc is not set for it yet. The colour below follows the same order.
    labResult.text = !win_club ? Lang.RISE_GUESS_WAIT : is_suc ? Lang.RISE_GUESS_RIGHT : Lang.RISE_GUESS_WRONG;
    labResult.colour = !win_club ? colours.paper.weak : is_suc ? colours.paper.good : colours.paper.bad;
    // Several rewards stand side by side, parted by a space, each as its name, × and the number.
    labReward.text = RewardHelp.allRewardInfo(rinfo).map((one) => `${PropItemInfo.getPropData(one).name}×${one.Num}`).join(' ');
    // findIndex gives -1 without a winner, which becomes undefined so that neither side is marked.
    versus.show(clubs[0], clubs[1], undefined, winner < 0 ? undefined : (winner as 0 | 1));
    ItemRendererEffect.pullDownAuto(this);
  }
}
