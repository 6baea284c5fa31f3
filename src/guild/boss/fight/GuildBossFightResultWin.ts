import { GuildBountyFightResultWin } from './GuildBountyFightResultWin';

/** The result of a battle in the guild's trial. */
export class GuildBossFightResultWin extends GuildBountyFightResultWin {
  protected override readonly building = 1;
}
