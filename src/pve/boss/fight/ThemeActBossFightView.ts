import { Vmgr } from '../../../framework/view/ViewMgr';
import { ConfirmWinThemeActBossSave } from './ConfirmWinThemeActBossSave';
import { DamageChallenge } from '../../../battle/view/DamageChallenge';

/** The boss of the dreamland. Whole points of damage count, and a part of one is one. */
export class ThemeActBossFightView extends DamageChallenge {
  static override readonly fightType = 31;
  static override readonly question = ConfirmWinThemeActBossSave;

  override updateHurt(): number {
    return (this.hurt = Math.ceil(super.updateHurt()));
  }

  protected override openResultView(): void {
    const name = this.isCutOut ? 'ThemeActBossFightResultViewFloat' : 'ThemeActBossFightResultView';
    void Vmgr.openNamed(name, [this, this.fightParams]);
  }
}
