/*
 * Fills the floating panel with the lines that `hurtAndRank` makes of the result data, in place of
 * the role group. The outcome counts as a win whatever the data says, so the win button's handler
 * is the one that leads to `GodComeView`.
 */
import { ResultFloatPanel } from '../../../battle/result/ResultFloatPanel';
import { Label } from '../../../engine';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { Vmgr } from '../../../framework/view/ViewMgr';
import { hurtAndRank } from '../../../pve/boss/fight/BraveFightResultView';
import { onPicture } from '../../../ui/kit/look';

/** The same of a battle that has ended behind other screens. */
export class GodComeResultFloatPanel extends ResultFloatPanel {
  private readonly labHurt = Object.assign(new Label(), onPicture.body, { midX: 0, midY: 0, alignX: 'middle' });

  protected override getIsWin(): boolean {
    return true;
  }

  protected override openFunLocal(): void {
    super.openFunLocal();
    const { grpRole, dataUiGroup } = this.ui;
    grpRole.visible = false;
    // `param` must be set before the panel opens; the lines share one label, parted by line
    // breaks.
    this.labHurt.runs = TextFlow(hurtAndRank(this.param!.resultData).join('\n'));
    dataUiGroup.add(this.labHurt);
  }

  protected override strengBtnWinFunc(): void {
    void Vmgr.openNamed('GodComeView');
  }
}
