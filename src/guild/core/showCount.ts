/*
 * Writes the member count of the player's guild into a label, and empties the label while that
 * count is missing or 0.
 */
import type { Label } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { GuildModel } from './GuildModel';

/** How many members the player's guild has. */
export function showCount(label: Label): void {
  const { MemberNum, MaxMemberNum } = GuildModel.ins().myGuildInfo ?? {};
  label.text = MemberNum ? StringUtils.format(Lang.GUILD_MEMBERS, MemberNum, MaxMemberNum) : '';
}
