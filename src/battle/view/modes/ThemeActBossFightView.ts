import { DamageChallenge } from '../DamageChallenge';

/** The boss of the dreamland. Whole points of damage count, and a part of one is one. */
export class ThemeActBossFightView extends DamageChallenge {
  static override readonly fightType = 31;

  override updateHurt(): number {
    return (this.hurt = Math.ceil(super.updateHurt()));
  }
}
