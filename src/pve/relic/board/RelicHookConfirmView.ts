/*
 * Shows how long the idle box has filled and what it holds, and lets the player take it. Opening
 * asks for the box state, and `show` redraws from the model on `postHookUi`. The button only sends
 * the request; the answer closes the window and hands the gained items to the reward display.
 */
import type { jet_throne } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { DateUtils } from '../../../framework/util/DateUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { Span } from '../../../framework/util/timeStyles';
import { BaseWin } from '../../../framework/view/BaseWin';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { onPaper } from '../../../ui/kit/look';
import { RewardModel } from '../../../ui/reward/RewardModel';
import { RelicCtrl } from '../RelicCtrl';
import { RelicModel } from '../RelicModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 440, title: '挂机宝箱', parts: {
      labTime: { is: 'Label', ...onPaper.note, midX: 0, top: 96 },
      icon: { is: 'BasePropItem', midX: 0, top: 150 },
      btnTake: { is: 'GreenButton', midX: 0, bottom: 40, label: '领 取' },
    },
  },
} satisfies Parts;

/** What is in the idle box of the relic tower. */
export class RelicHookConfirmView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    const model = RelicModel.ins(), ctrl = RelicCtrl.ins();
    this.addTouchEvent(this.ui.btnTake, () => ctrl.sendJetGetBox());
    this.refreshOn(this.show, model.postHookUi);
    this.observe(model.postJetGetBox, ({ rinfo }: Partial<jet_throne.S2c_GetBoxReward>) => {
      // This window closes before the rewards are shown, so that the two do not stand over each
      // other.
      this.closeSelf();
      RewardModel.ins().showRewardInfo(rinfo);
    });
    // Sent last, when the observers above are already in place for the answer.
    ctrl.sendHookUi();
  }

  private show() {
    // Until the model has `uiInfo` both values count as 0, so the window shows an empty box and
    // the button stays disabled.
    const { labTime, icon, btnTake } = this.ui, { get_cnt = 0, box_time = 0 } = RelicModel.ins().uiInfo ?? {};
    labTime.text = StringUtils.format(Lang.RELIC_TOWER_BOX_TIME, DateUtils.getFormatBySecond(box_time, Span.CLOCK));
    icon.data = PropItemInfo.createVirtualdItem('jetpower', get_cnt);
    btnTake.enabled = get_cnt > 0;
  }
}
