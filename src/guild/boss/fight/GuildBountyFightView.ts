/*
 * Sets up the bounty battle by naming its type, result window, floating panel, hud and closing
 * question, and leaves the fighting to DamageChallenge. Its own step is in close, which reports a
 * finished attempt to the guild.
 */
import { Lang } from '../../../framework/config/Lang';
import { call } from '../../../framework/event/features';
import { ConfirmWinGuildBountySave } from './ConfirmWinGuildBountySave';
import { DamageChallenge } from '../../../battle/view/DamageChallenge';
import { GuildBountyFightUIView } from './GuildBountyFightUIView';

const AGAIN = 4;

/** The boss that a guild has put a price on. */
export class GuildBountyFightView extends DamageChallenge {
  static override readonly fightType = 36;
  static override readonly result = 'GuildBountyFightResultWin';
  static override readonly floatPanel = 'GuildBountyResultFloatPanel';
  static override readonly hud = GuildBountyFightUIView;
  static override readonly question = ConfirmWinGuildBountySave;

  protected override get saveTip(): string {
    return Lang.CLUBBOUNTY_TXT_FIGHT_CONFIRM2;
  }

  /** The guild hears of an attempt that counts. */
  override close(isAgain?: unknown): void {
    // Read before super.close, so that nothing done there can change it.
    const result = this.fightResult?.result;
    super.close(isAgain);
    // Nothing is reported for a repeat, for a battle without a result, or for result 4.
    if (isAgain !== true && result !== undefined && result !== AGAIN) call('GuildBountyModel.postBattleFinish', result);
  }
}
