/*
 * Lists the prizes that a round can bring, marks the one chosen before, and sends the player's
 * pick for that round. `open` fixes the round, and `confirm` uses the same one.
 */
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { PropType } from '../../records/PropType';
import type { Pick } from '../theme/PickRow';
import { PickWin, pickSkin } from '../theme/PickWin';

interface PrizePick extends Pick {
  readonly reward: number;
}

/** The player chooses what a round brings: the present one, or that of the number. */
export class SpringPuzzleSelectRewardView extends PickWin<PrizePick> {
  static override skin: object = pickSkin('轮次大奖', 700);
  protected override readonly missing = Lang.SPRING_PUZZLE_CHOOSE;
  private round = 0;

  /**
   * A cell opens this without a number and gets the present round; a row of the rounds passes its
   * own. Numbers start at 1, so round 3 is found at index 2.
   */
  override open(round = this._model._curRewardTabNo): void {
    super.open();
    const { _bigRewards, _choices } = this._model, chosen = _bigRewards[round - 1]?.rewardNo;
    this.round = round;
    this.ui.labNote.text = StringUtils.format(Lang.SPRING_PUZZLE_CHOICE, round);
    // `slice(0, 1)` shows each reward by its first item, and a reward without items drops out of
    // the list.
    this.showPicks(_choices.flatMap((reward) =>
      PropType.getFirstRewardList(reward).slice(0, 1).map((item) => ({ reward, item, isChosen: reward === chosen }))));
  }

  protected override confirm({ reward }: PrizePick): void {
    this._ctrl.springSelectRewardReq(this.round, reward);
  }
}
