/*
 * Offers a quick battle for the rewards of the last chapter that has stars. The window keeps no
 * state of its own: it draws the chapters and the count left from the model, and sends its
 * requests through the controller. The model's events bring it up to date, and a new day makes it
 * ask for the chapters again.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { PropType } from '../../records/PropType';
import { GameSceneModel } from '../../role/GameSceneModel';
import { across, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { JingJieTBCtrl } from './JingJieTBCtrl';
import { JingJieTBHelp } from './JingJieTBHelp';
import { JingJieTBModel } from './JingJieTBModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 470, title: '扫荡', parts: {
      labTips: { is: 'Label', ...onPaper.body, ...across, top: 92, alignX: 'middle' },
      well: {
        is: 'Inset', ...across, top: 142, height: 132, parts: {
          list: { is: 'List', rowClass: 'BasePropItem', midX: 0, midY: 0, row: { gap: 18 } },
        },
      },
      labCount: { is: 'Label', ...onPaper.body, midX: 0, top: 296 },
      btnSweep: { is: 'GoldButton', midX: 0, bottom: 38 },
    },
  },
} satisfies Parts;

/** The highest chapter pays again, without a fight. */
export class JingJieTBSweepMainWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(): void {
    super.open();
    const { btnSweep } = this.ui, model = JingJieTBModel.ins();
    btnSweep.label = Lang.SWEEP;
    this.addTouchEvent(btnSweep, () => {
      // The count is read at the tap, not when the window opened, and is not lowered here. It
      // changes when the model is given a new one.
      if (model.sweep > 0) JingJieTBCtrl.ins().sendSweep();
      else Toast.popTip(Lang.JINGJIE_TB_SWEEP_END);
    });
    // Both events are needed: `setSweep` posts only the first, while `setChapters` changes the
    // count as well but posts only the second.
    this.refreshOn(this.showSweep, model.postSweep, model.postSections);
    this.refreshOn(() => JingJieTBCtrl.ins().sendChaptersUI(), ...GameSceneModel.ins().newDay);
  }

  private showSweep() {
    const { labTips, list, labCount } = this.ui, { chapters, sweep } = JingJieTBModel.ins();
    // This is the last in the list with stars, so it is the highest only while the list ascends.
    // With stars 12, 5, 0 in chapters 1 to 3 it is chapter 2. With no stars anywhere it falls back
    // to 1.
    const chapter = chapters.findLast(({ stars }) => stars > 0)?.chapter ?? 1;
    labTips.text = StringUtils.format(Lang.JINGJIE_TB_SWEEP_TIPS, CommonUtils.transNumToCHN(chapter));
    // The chapter needs a row in the table, and that includes the fallback chapter 1.
    list.rows.replaceAll(PropType.getFirstRewardList(Conf.JingjieFightChapterCnf[chapter]!.SweepRewardNo));
    const count = `${sweep}/${JingJieTBHelp.baseCnf.FreeSweep}`;
    labCount.runs = TextFlow(StringUtils.format(Lang.JINGJIE_TB_SWEEP_COUNT, count, ColorUtil.NEW_COMMON_GREEN));
  }
}
