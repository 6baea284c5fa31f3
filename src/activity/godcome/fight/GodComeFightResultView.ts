import { BraveFightResultView } from '../../../pve/boss/fight/BraveFightResultView';

/** The damage of a battle against a god, and the player's place by that of the day. What it brings waits in the rewards. */
export class GodComeFightResultView extends BraveFightResultView {
  protected override showReward1stTips(): void {}
}
