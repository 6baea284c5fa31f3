/*
 * Counts advanced draws towards the next gift and claims it at a tap. The refresh and the tap both
 * take their numbers from the progress getter, which works them out afresh from the server's
 * record and the table, so a tap acts on the present count and not on what was last shown. While
 * no gift is ready, the tap opens a list of what it holds.
 */
import type { Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropType } from '../../records/PropType';
import { full, onInk } from '../../ui/kit/look';
import { TakeType } from './TavernConst';
import { TavernCtrl } from './TavernCtrl';
import { TavernHelper } from './TavernHelper';
import { TavernModel } from './TavernModel';

const BAR = 176;

const skin = {
  self: { is: 'Self', width: 330, height: 64, touchable: true, childrenTouchable: false },
  back: { is: 'Ink', ...full, alpha: 0.88 },
  imgGlow: { is: 'Picture', left: -8, midY: 0, width: 84, height: 84, source: 'kit/glow', visible: false },
  imgChest: { is: 'Picture', left: 8, midY: -2, width: 54, height: 54, source: 'kit/chest' },
  labText: { is: 'Label', ...onInk.body, size: 21, left: 72, top: 8, maxWidth: 246 },
  bar: { is: 'LimInteProgressItem', left: 72, bottom: 10, width: BAR, height: 14 },
  labNum: { is: 'Label', ...onInk.strong, size: 20, right: 14, bottom: 6 },
  imgRed: { is: 'RedDot', right: 2, top: -6 },
} satisfies Parts;

/** How many advanced draws are left until the next gift. A tap takes it, or tells what it is. */
export class TavernReward extends BaseView<typeof skin> {
  static override skin: object = skin;

  refreshItem(): void {
    const { imgGlow, labText, labNum, bar, imgRed } = this.ui, { done, need, isReady } = this.progress;
    imgGlow.visible = imgRed.visible = isReady;
    labText.text = isReady ? '召唤赠礼可领取' : `再召唤${need - done}次得赠礼`;
    labNum.text = `${done}/${need}`;
    bar.setProgress(done, BAR, need, 0);
  }

  protected override addEvents(): void {
    this.addTouchEvent(this, ({ stageX: x, stageY: y }) => {
      if (this.progress.isReady) TavernCtrl.ins().sendGetAdvReward();
      else Vopen('ChestTipView', { x, y }, PropType.getRewardList(TavernHelper.LotteryCommonData.AdvExchangeReward));
    });
  }

  private get progress() {
    const model = TavernModel.ins(), { AdvExchangeCnt: need } = TavernHelper.LotteryCommonData;
    const { life_lottery_num = 0, adv_exchange_cnt = 0 } = model.getLotteryInfo(model.getTakeCardTypeId(TakeType.ADVANCED)) ?? {};
    // Draws already exchanged are taken off. With need at 10, 37 draws and 2 claims leave 17: done
    // is capped at 10 and the gift is ready. After a third claim 7 are left, and the bar goes on
    // from there. Without a record both counts are 0.
    const left = life_lottery_num - adv_exchange_cnt * need;
    return { need, done: Math.min(left, need), isReady: left >= need };
  }
}
