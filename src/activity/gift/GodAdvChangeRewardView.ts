/*
 * Lists the rewards a slot of the board may hold and sends the player's choice. Opening it with a
 * slot turns that slot's rewards into rows for the shared picking window, which then asks here
 * whether a row may be picked and hands back the confirmed one. The great slot, idx 1, also shows
 * how often a prize has been won and in which round it opens, taken from the model's board data.
 */
import type { godadventure_gift } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { PropType } from '../../records/PropType';
import { Toast } from '../../ui/toast/Toast';
import type { Pick } from '../theme/PickRow';
import { PickWin, pickSkin } from '../theme/PickWin';

interface GiftPick extends Pick {
  readonly reward: number;
}

const GREAT = 1;

/** The player chooses what a slot of the board holds. */
export class GodAdvChangeRewardView extends PickWin<GiftPick> {
  static override skin: object = pickSkin('更换奖品', 700);
  private slot!: godadventure_gift.GiftSlot;

  override open(slot: godadventure_gift.GiftSlot): void {
    super.open();
    const { idx, reward_no = [], select_reward } = slot, isGreat = idx === GREAT;
    this.slot = slot;
    this.ui.groupBg.title = isGreat ? '终极大奖' : '更换奖品';
    this.ui.labNote.text = `${isGreat ? Lang.GOD_ADV_GIFT_TIPS10 : Lang.GOD_ADV_GIFT_TIPS2}　${Lang.GOD_ADV_GIFT_TIPS3}`;
    this.showPicks(reward_no.flatMap((reward, i) => {
      // select_reward counts from 1, so 2 marks the second reward and 0 marks none.
      const isChosen = i + 1 === select_reward, [item] = PropType.getFirstRewardList(reward);
      // A great reward gives one row for each round that offers it, and so none if no round does.
      // Any other gives a single row without limits, and a reward without an item gives no row.
      return item ? (isGreat ? this.limitsOf(reward) : [{}]).map((limits) => ({ reward, item, isChosen, ...limits })) : [];
    }));
  }

  /** What was won stays until the next round. */
  protected override mayPick(pick: GiftPick): boolean {
    // Used-up prizes are reported only when the row is not locked; a row without a limit is never
    // used up.
    if (this.slot.status === 1) Toast.popTip(Lang.GOD_ADV_GIFT_TIPS12);
    else if (pick.most && !pick.lockedUntil && (pick.used ?? 0) >= pick.most) Toast.popTip(Lang.GOD_ADV_GIFT_TIPS13);
    return this.slot.status !== 1 && super.mayPick(pick);
  }

  protected override confirm({ reward }: GiftPick): void {
    this._ctrl.sendGodAdvGiftChangeRew(this.slot.idx, reward);
  }

  /** Of each round in which it can be won. */
  private limitsOf(reward: number): Partial<GiftPick>[] {
    // A round of 0, or no data yet, is read as round 1.
    const { rinfo = [], cur_round } = this._model.godAdvGiftData ?? {}, now = cur_round || 1;
    // In round 2, a prize of round 3 gets lockedUntil 3, while those of rounds 1 and 2 get 0 and
    // are open.
    return rinfo.flatMap(({ round, rinfo: prizes = [] }) => prizes.filter(({ reward_no }) => reward_no === reward)
      .map(({ cnt, total_cnt }) => ({ used: cnt, most: total_cnt, lockedUntil: round > now ? round : 0 })));
  }
}
