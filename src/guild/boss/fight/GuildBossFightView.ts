import { FightView } from '../../../battle/view/FightView';

/** A boss of the guild's trial. He cannot fall: what he has taken is the result. */
export class GuildBossFightView extends FightView {
  static override readonly fightType = 6;
  static override readonly result = 'GuildBossFightResultWin';
  static override readonly floatPanel = 'GuildBossResultFloatPanel';

  get hurt(): number {
    return this.battle._bossAllHurt;
  }

  override onFightEnd(result: number): void {
    this.requestResult(result);
  }

  protected override outcome() {
    return { ...super.outcome(), extData: { damage: this.hurt } };
  }
}
