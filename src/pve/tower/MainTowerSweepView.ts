/*
 * Shows what a sweep of the main tower pays and how many are left, and asks for it. The window
 * keeps no numbers of its own: each redraw reads them from TowerModel, and both buttons pass
 * through one check before TowerCtrl sends anything.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { PropType } from '../../records/PropType';
import { Toast } from '../../ui/toast/Toast';
import { across, onPaper } from '../../ui/kit/look';
import { MAIN_TOWER } from './TowerConst';
import { TowerCtrl } from './TowerCtrl';
import { TowerHelper } from './TowerHelper';
import { TowerModel } from './TowerModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 470, title: '扫 荡', parts: {
      labTips: { is: 'Label', ...onPaper.body, ...across, top: 92, alignX: 'middle' },
      well: {
        is: 'Inset', ...across, top: 142, height: 132, parts: {
          list: { is: 'List', rowClass: 'BasePropItem', midX: 0, midY: 0, row: { gap: 18 } },
        },
      },
      labCount: { is: 'Label', ...onPaper.body, midX: 0, top: 296 },
      btnOnce: { is: 'BlueButton', midX: -130, bottom: 38, label: '扫荡一次' },
      btnAll: { is: 'GoldButton', midX: 130, bottom: 38, label: '全部扫荡' },
    },
  },
} satisfies Parts;

/** The highest floor pays again, without a fight. */
export class MainTowerSweepView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { btnOnce, btnAll } = this.ui, model = TowerModel.ins();
    this.addTouchEvent(btnOnce, () => this.sweep(false));
    this.addTouchEvent(btnAll, () => this.sweep(true));
    this.refreshOn(this.showSweep, ...model.on('TOWER_SWEEP_BACK', 'REFRESH_TOWER_LIST'));
  }

  private showSweep() {
    // The floor paid again is the one just below currTowerNum: at 13 it is floor 12.
    const { labTips, labCount, list } = this.ui, model = TowerModel.ins(), floor = model.currTowerNum - 1;
    labTips.text = StringUtils.format(Lang.TOWER_SWEEP_TIPS, floor);
    // At currTowerNum 1 the floor is 0, for which getTowerDataByKey gives undefined, so the reward
    // id falls back to 0.
    list.rows.replaceAll(PropType.getFirstRewardList(TowerHelper.getTowerDataByKey(floor, MAIN_TOWER)?.Reward ?? 0));
    // What is left stands before the slash, the free number from the table behind it: "1/2" is one
    // left where two are free.
    const count = `${model.getTowerSweep().sweep}/${TowerHelper.getSweepFreeNum(MAIN_TOWER)}`;
    labCount.runs = TextFlow(StringUtils.format(Lang.RESET_WEEP_NUM, count, ColorUtil.NEW_COMMON_GREEN));
  }

  private sweep(all: boolean) {
    // With nothing left, no request goes out and only the toast appears. The request names the
    // tower and `all`, not the floor.
    if (TowerModel.ins().getTowerSweep().sweep > 0) TowerCtrl.ins().requestTowerSweep(MAIN_TOWER, all);
    else Toast.popTip(Lang.SWEEP_NO_TIME);
  }
}
