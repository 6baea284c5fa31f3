/*
 * Asks the player to confirm a way back or a reset and shows its price. For a reset, open also
 * asks the server how many are left, and the OK button stays disabled until showResets has the
 * answer. A confirmed question closes the window and runs the callback. With no reset left,
 * question and callback go on to HeroPalyBackBuyTimeView instead, which opens this window again
 * once there is one.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { onNews } from '../../framework/event/onNews';
import { onSetback } from '../../framework/net/setback';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { price } from '../../ui/cost/price';
import { onPaper } from '../../ui/kit/look';
import { HeroCtrl } from '../HeroCtrl';
import { HeroModel } from '../HeroModel';
import type { HeroResetInfo } from '../HeroReturns';
import { CfmType, type HeroPlayCfmData } from './HeroPlayCfmData';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 600, height: 400, parts: {
      grpWords: {
        is: 'Group', midX: 0, top: 88, height: 180, column: { gap: 20, alignX: 'middle', alignY: 'middle' }, parts: {
          labText: { is: 'Label', ...onPaper.body, maxWidth: 520, alignX: 'middle' },
          costs: { is: 'CostRows' },
          labLeft: { is: 'Label', ...onPaper.note },
        },
      },
      btnCancel: { is: 'BlueButton', midX: -134, bottom: 34 },
      btnOk: { is: 'GoldButton', midX: 134, bottom: 34 },
    },
  },
} satisfies Parts;

/** A way back or a reset, and what it costs. Who has no reset left can buy one. */
export class HeroPlayBackConfirmView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private question: HeroPlayCfmData | null = null;
  private agreed: (() => void) | null = null;
  private resets: HeroResetInfo | null = null;

  override initUI(): void {
    super.initUI();
    const { btnCancel, btnOk } = this.ui;
    btnCancel.label = Lang.CANCEL;
    btnOk.label = Lang.CONFIRM;
    this.addTouchEvent(btnCancel, () => this.closeSelf());
    this.addTouchEvent(btnOk, this.confirm);
    HeroModel.ins().onEv('HERO_RESET_INFO_BACK', this.showResets, this);
    // The count belongs to a day, so a new day makes the shown one stale.
    onNews(GameSceneModel.ins().newDay, this.askResets, this);
    onSetback(this.noAnswer, this);
  }

  override open(question: HeroPlayCfmData, agreed: () => void): void {
    super.open();
    // This must come before the lines below, as isReset reads the question. Setting resets to null
    // drops the count of an earlier opening, so that noAnswer can tell whether this one has had
    // its answer.
    Object.assign(this, { question, agreed, resets: null });
    const { labText, costs, btnOk } = this.ui, { itemNo, needNum } = question;
    this.setImgTitle(this.isReset ? 'img_biaoti_yxcz_ysz_png' : 'img_biaoti_yxht_ysz_png');
    labText.text = this.isReset ? Lang.HERO_RESET_ASK : Lang.HERO_GO_BACK_ASK;
    // A question without an itemNo is priced in realyuanbao.
    costs.show([price(itemNo ?? 'realyuanbao', needNum)]);
    btnOk.enabled = !this.isReset;
    this.askResets();
  }

  override close(): void {
    super.close();
    this.question = this.agreed = null;
  }

  /**
   * Whatever is not GO_BACK counts as a reset, even a question that is null.
   */
  private get isReset(): boolean {
    return this.question?.type !== CfmType.GO_BACK;
  }

  private askResets() {
    if (this.isReset) HeroCtrl.ins().sendResetInfo();
  }

  private showResets(resets: HeroResetInfo) {
    const { leftCnt } = (this.resets = resets);
    const colour = leftCnt ? ColorUtil.NEW_COMMON_GREEN : ColorUtil.NEW_COMMON_RED;
    this.ui.labLeft.runs = TextFlow(StringUtils.format(Lang.HERO_RESET_LEFT, colour, leftCnt));
    this.ui.btnOk.enabled = true;
  }

  /**
   * Without a first count the OK button would stay disabled, so a reset window closes. Once a
   * count has come, a later setback leaves it open.
   */
  private noAnswer() {
    if (this.isReset && !this.resets) this.closeSelf();
  }

  private confirm() {
    // Taken into locals because closeSelf comes before their use and close clears the fields.
    const { question, agreed, resets } = this;
    if (!question || !agreed) return;
    // A count of 0 sends free and paid resets alike to the purchase; a way back never goes there.
    // The price is checked only when no purchase is due.
    const mustBuy = this.isReset && !resets?.leftCnt;
    // Of a way back its own tab tells what is missing.
    if (!mustBuy && question.type === CfmType.PAID_RESET && this.ui.costs.firstShort()) return this.closeSelf();
    this.closeSelf();
    if (mustBuy) Vopen('HeroPalyBackBuyTimeView', question, agreed);
    else agreed();
  }
}
