/*
 * Shows the damage of a battle that ended out of sight and leads back to the guild on a tap. The
 * number arrives in param.extData.damage, which GuildBossFightView fills in its outcome, and
 * hurtLine words it as in the result window.
 */
import { Label } from '../../../engine';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { Vmgr } from '../../../framework/view/ViewMgr';
import { onPicture } from '../../../ui/kit/look';
import { hurtLine } from './GuildBountyFightResultWin';
import { ResultFloatPanel } from '../../../battle/result/ResultFloatPanel';

/** The same of an attempt that has ended behind other screens. */
export class GuildBountyResultFloatPanel extends ResultFloatPanel<{ readonly damage: number }> {
  /** What the guild's hall opens with: its bounties. */
  protected readonly building: number = 4;
  private readonly labHurt = Object.assign(new Label(), onPicture.heading, { midX: 0, y: 36 });

  protected override getIsWin(): boolean {
    return true;
  }

  protected override openFunLocal(): void {
    super.openFunLocal();
    this.ui.grpRole.visible = false;
    // Without a damage value the line shows 0 and the panel still opens.
    this.labHurt.runs = TextFlow(hurtLine(this.param!.extData?.damage ?? 0));
    this.ui.dataUiGroup.add(this.labHurt);
  }

  protected override strengBtnWinFunc(): void {
    void Vmgr.openNamed('GuildView', [this.building]);
  }
}
