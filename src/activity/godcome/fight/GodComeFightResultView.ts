import { BraveFightResultView } from '../../../pve/boss/fight/BraveFightResultView';

/**
 * The damage of a battle against a god, and the player's place by that of the day: all of it is a success. What it brings
 * waits in the rewards.
 */
export class GodComeFightResultView extends BraveFightResultView {
  protected override initIsWin(): boolean {
    return true;
  }

  protected override showReward1stTips(): void {}
}
