import { Lang } from '../../../framework/config/Lang';
import { DamageChallenge } from '../DamageChallenge';

/** The boss that a guild has put a price on. */
export class GuildBountyFightView extends DamageChallenge {
  static override readonly fightType = 36;
  static override readonly result = 'GuildBountyFightResultWin';
  static override readonly floatPanel = 'GuildBountyResultFloatPanel';

  protected override get saveTip(): string {
    return Lang.CLUBBOUNTY_TXT_FIGHT_CONFIRM2;
  }
}
