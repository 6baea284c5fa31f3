/*
 * Offers the rewards of the highest pass once more and keeps a count of its own of the tries that
 * are left. The opener gives the first count, and the server's progress replaces it when it comes.
 * Between those, each tap lowers the count before the answer is there, and a refusal raises it
 * again.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { PropType } from '../../records/PropType';
import { across, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { FH } from './FH';
import { ForeignCtrl } from './ForeignCtrl';
import { ForeignModel } from './ForeignModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 530, parts: {
      labTips: { is: 'Label', ...onPaper.note, ...across, top: 88, alignX: 'middle' },
      labReward: { is: 'Label', ...onPaper.strong, midX: 0, top: 132 },
      well: {
        is: 'Inset', ...across, top: 172, height: 164, parts: {
          scroller: { is: 'Scroller', midX: 0, midY: 0, scrollsY: false, parts: {
            list: { is: 'List', rowClass: 'BasePropItemBig', row: { gap: 16 } },
          } },
        },
      },
      labCount: { is: 'Label', ...onPaper.body, midX: 0, top: 356 },
      btnSweep: { is: 'GoldButton', midX: 0, bottom: 36 },
    },
  },
} satisfies Parts;

/** The highest pass pays again, without a fight. */
export class ForeignSweepView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_kszd_ysz_png';
  /**
   * The tries left as this window counts them; the taps here change this number and leave
   * model.sweep alone.
   */
  private rest = 0;

  override initUI(): void {
    super.initUI();
    const { labReward, btnSweep } = this.ui;
    labReward.text = Lang.ORE_SWEEP_REWARD_TITLE;
    btnSweep.label = Lang.ENDLESS_BTN_SWEEP;
    this.addTouchEvent(btnSweep, this.sweep);
    const model = ForeignModel.ins();
    // Both hang on the same event: showPass draws the pass and its rewards, the other puts the
    // server's count in place of the one kept here.
    this.refreshOn(this.showPass, model.postChapSuc);
    this.observe(model.postChapSuc, () => this.showLeft(model.sweep));
  }

  override open(left: number): void {
    super.open();
    // curChap is undefined until the progress has come, and at least 1 from then on, so a falsy
    // one means that it has to be asked for.
    if (!ForeignModel.ins().curChap) ForeignCtrl.ins().sendChapUI();
    this.showLeft(left);
  }

  private showPass() {
    const { labTips, list } = this.ui, { chap, pass } = ForeignModel.ins();
    labTips.text = StringUtils.format(Lang.ORE_SWEEP_TIPS, `${chap}-${pass}`);
    list.rows.replaceAll(PropType.getFirstRewardList(FH.getCfgByChapPass(chap, pass)?.SweepRewardNo ?? 0));
  }

  private showLeft(left: number) {
    this.rest = left;
    // The count is wrapped in colour markup before it goes into the sentence, and TextFlow makes
    // coloured runs of the whole: 3 left becomes T=3 in green, 0 left T=0 in red.
    const count = `|C=${left > 0 ? ColorUtil.NEW_COMMON_GREEN : ColorUtil.NEW_COMMON_RED}&T=${left}|`;
    this.ui.labCount.runs = TextFlow(StringUtils.format(Lang.TOWER_FIGHT_LEFT_COUNT, count));
  }

  /** It counts at once; a refused one is given back. */
  private sweep() {
    if (this.rest <= 0) return Toast.popTip(Lang.SWEEP_NO_TIME);
    // The callback reads rest when it runs, not when the button was tapped. With 3 left, two taps
    // make it 1, and one refusal then makes it 2.
    ForeignCtrl.ins().sendSweep(() => this.showLeft(this.rest + 1));
    this.showLeft(this.rest - 1);
  }
}
