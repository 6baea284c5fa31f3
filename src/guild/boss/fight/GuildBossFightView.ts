import { FightView } from '../../../battle/view/FightView';

/** The boss of the guild. What he has lost is told by the guild, and not as a result. */
export class GuildBossFightView extends FightView {
  static override readonly fightType = 6;

  override onFightEnd(): void {
    this.endWithoutResult();
  }
}
