import { Lang } from '../../framework/config/Lang';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import type { KitButton } from '../../ui/kit/KitButton';
import type { Listed } from './GuildModel';

/** Who may join a guild: everybody, those who have asked, nobody. */
export const JoinStyle = { OPEN: 0, ASKING: 1, CLOSED: 2 } as const;

/** The button with which somebody joins that guild, or asks to. */
export function showJoin(button: KitButton, { joinStyle, isApply, MemberNum, MaxMemberNum }: Listed): void {
  button.label = isApply ? Lang.GUILD_APPLIED : [Lang.GUILD_JOIN, Lang.GUILD_APPLY, Lang.GUILD_CLOSED][joinStyle]!;
  button.enabled = !isApply && joinStyle !== JoinStyle.CLOSED && MemberNum < MaxMemberNum;
}

/** The number of the player's guild, 0 without one. It is known before anything else of the guild is. */
export const ownGuild = (): number => Number(RoleModel.ins().getAttrValue(RoleAttr.ClubId)) || 0;

export const hasGuild = (): boolean => !!ownGuild();
