/*
 * Shows the prizes that a lot can bring and lets the player draw one. The prizes are read from the
 * configuration when the window is built; the number of lots comes from AppointFightModel. A tap
 * on the button just sends the request: count and button change when new main info reaches the
 * model and showCount runs again. Finished invitation records lead to a new request for main info,
 * so a lot gained while the window is open arrives by the same way.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { PropType } from '../../records/PropType';
import { across, onPaper } from '../../ui/kit/look';
import { AppointFightCtrl } from './AppointFightCtrl';
import { AppointFightModel } from './AppointFightModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 470, title: '约战抽奖', parts: {
      labNote: { is: 'Label', ...onPaper.note, midX: 0, top: 90 },
      grpPrizes: { is: 'Inset', ...across, top: 138, height: 150, parts: {
        list: { is: 'List', rowClass: 'BasePropItem', midX: 0, midY: 0, row: { gap: 18 } },
      } },
      labCount: { is: 'Label', ...onPaper.strong, midX: 0, top: 310 },
      btnDraw: { is: 'GoldButton', midX: 0, bottom: 34 },
    },
  },
} satisfies Parts;

/** Each match that the player has fought gives him a lot. */
export class AppointFightLotteryPanel extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    const { labNote, list, btnDraw } = this.ui, model = AppointFightModel.ins();
    super.initUI();
    labNote.text = Lang.APPOINT_FIGHT_LOTTERY;
    btnDraw.label = Lang.APPOINT_FIGHT_DRAW;
    list.rows.replaceAll(PropType.getRewardList(Conf.LaunchBattleBase.LotteryReward));
    this.addTouchEvent(btnDraw, () => AppointFightCtrl.ins().sendGetLottery());
    this.refreshOn(this.showCount, model.setMainInfo);
    // Matches may have been fought since the hall was opened, or are now.
    this.refreshOn(() => AppointFightCtrl.ins().getMainInfo(), model.RecordInfoFinish);
  }

  private showCount() {
    // Before the first main info has come, or where it carries no lottery_cnt, the player counts
    // as having 0 lots.
    const { labCount, btnDraw } = this.ui, { lottery_cnt = 0 } = AppointFightModel.ins().mainInfo ?? {};
    labCount.text = StringUtils.format(Lang.APPOINT_FIGHT_COUNT, lottery_cnt);
    // One comparison drives both: with 0 lots the button is disabled and has no red point, with 1
    // it is enabled and has one.
    btnDraw.enabled = btnDraw.red = lottery_cnt > 0;
  }
}
