/*
 * Shows the match that can be guessed on, takes the player's vote and lists his earlier guesses.
 * Opening the page first sets up the observers and then asks the server, so each answer comes back
 * through ChooseModel and redraws its part. When a result is pushed, the list is fetched again and
 * the battle opens for a player who voted. Leaving the page is reported to the server.
 */
import type { txranking } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { Span } from '../../framework/util/timeStyles';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { ChooseCtrl } from './ChooseCtrl';
import { ChooseGuessSkin } from './ChooseGuessSkin';
import { ChooseHelper } from './ChooseHelper';
import { ChooseModel } from './ChooseModel';

/**
 * Passed through ChooseCheckView to its rows, which send it along when a hero is looked at.
 */
const OF_OTHERS = 2;

/** A match of two others, on whose winner the player guesses. Who has guessed sees it when it begins. */
export class ChooseGuessView extends BaseTabPane<typeof ChooseGuessSkin> {
  static override skin: object = ChooseGuessSkin;

  override onAdded(): void {
    const model = ChooseModel.ins(), ctrl = ChooseCtrl.ins();
    // The guess is read at the tap, not when the page opens, and without one the tap does nothing.
    this.addTouchEvent(this.ui.btnCheck, () => model.guess && Vopen('ChooseCheckView', model.guess, true, OF_OTHERS));
    this.observe(model.onGuessListSuc, (records) => this.fillList(this.ui.list, records));
    this.observe(model.onGuessFightPush, (result) => this.watch(result));
    this.refreshOn(this.showMatch, model.onGuessSuc, model.onVotePush);
    ctrl.sendGuessMsg();
    ctrl.sendGuessListMsg();
  }

  override onRemoved(): void {
    super.onRemoved();
    ChooseCtrl.ins().sendLeaveMsg();
  }

  private showMatch() {
    const { guess } = ChooseModel.ins(), { duel, labTime, labTip, panel, btnCheck } = this.ui;
    btnCheck.visible = panel.visible = !!guess;
    // Without a guess the spread adds nothing, so the duel gets no players and hides both cards.
    duel.show({ ...guess, words: Lang.CHOOSE_PLAYER_NAME2 });
    if (!guess) return;
    const { index, left, right, leftVote: lVote, rightVote: rVote, vote: isVote = 0, etime, rewarded } = guess;
    labTip.text = StringUtils.format(Lang.CHOOSE_GUESS_TIP, Conf.TXRankingCnf.GuessCount, rewarded);
    // etime is the moment when it ends, in server time, and not the seconds that are left.
    showTimeLeft(labTime, etime, { words: Lang.CHOOSE_GUESS_TIME, style: Span.MINUTES });
    panel.setData({
      lName: left.name, rName: right.name, lVote, rVote, isVote, isSupport: true,
      // The vote names the match by the index it had when the panel was filled.
      fun: (side) => ChooseCtrl.ins().sendVoteMsg(index, side),
    });
  }

  private watch({ fid, vote }: txranking.S2c_txranking_gamble_result) {
    ChooseCtrl.ins().sendGuessListMsg();
    // A vote of 0 or none means he did not guess; then only the list above is renewed.
    if (vote) FightCtrl.ins().openFight(ChooseHelper.fightTypes[0]!, { fid, hidePause: false, isCountDown: false });
  }
}
