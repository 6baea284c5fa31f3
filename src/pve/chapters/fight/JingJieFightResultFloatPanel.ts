/*
 * Reports the end of a section's battle in a floating panel and turns its button into the way
 * onward. Opening works out the next place from the battle's chapter and section, and the button's
 * handler later relies on that. A win without a view is passed to the model from here, which
 * ignores a second telling of the same `fid`.
 */
import type { Params } from '../../../battle/flow/Mode';
import { ResultFloatPanel } from '../../../battle/result/ResultFloatPanel';
import { Lang } from '../../../framework/config/Lang';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { StringUtils } from '../../../framework/util/StringUtils';
import { Vopen } from '../../../framework/view/ViewMgr';
import { JingJieTBModel } from '../JingJieTBModel';
import { fightOn, type Place, sectionAfter } from './nextSection';

const TIP_SIZE = 24;

/** A battle for a section has ended behind other screens. The next one can be fought in its place. */
export class JingJieFightResultFloatPanel extends ResultFloatPanel<Params> {
  /**
   * Set anew at each opening. Undefined after a loss, without a view, or when no section follows.
   */
  private next: Place | undefined;

  protected override openFunLocal(): void {
    super.openFunLocal();
    const { isWin, param, ui: { typeLabel, strengBtn } } = this, { extData: [chapter, section] = [], resultData, view } = param!;
    this.cutOutFightOnStrengBtn = !isWin;
    // The view is required because the next battle is handed it in `strengBtnFun`.
    this.next = isWin && view ? sectionAfter({ chapter, section }, true) : undefined;
    if (chapter) typeLabel.text += ` ${StringUtils.format(Lang.JINGJIE_TB_SECTION_TITLE2, chapter, section)}`;
    this.addEmptyRewardTips(resultData?.['rinfo'], Lang.JINGJIE_TB_RESUL_WIN_1ST_TIPS, TIP_SIZE, ColorUtil.DARK_COMMON_WHITE);
    if (this.next) strengBtn.label = Lang.NEXT_LEVEL;
    // A battle that was left before its answer came tells nobody else.
    if (isWin && !view && resultData) JingJieTBModel.ins().postBattleFinish(resultData);
  }

  protected override strengBtnFun(): void {
    const { next, param } = this;
    // With no next place the button keeps the meaning it has in the base panel.
    if (!next) return super.strengBtnFun();
    this.closeSelf(false);
    fightOn(next, param!.view, param!.resultData);
  }

  protected override strengBtnWinFunc(): void {
    Vopen('JingJieTBMainView', JingJieTBModel.ins().chapter);
  }
}
