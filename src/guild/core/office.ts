import type { ClubOfficeData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import type { BaseWin } from '../../framework/view/BaseWin';
import { GuildModel, type Member } from './GuildModel';

/** The offices of a guild, as the server counts them. */
export const Office = { LEADER: 0, ELITE: 1, MEMBER: 2, VICE: 3 } as const;
/** The highest first. */
const RANKS: readonly number[] = [Office.LEADER, Office.VICE, Office.ELITE, Office.MEMBER];

/** May the player do that in his guild? The server judges it too. */
export const mayDo = (right: keyof ClubOfficeData): boolean => !!Conf.ClubOfficeData[GuildModel.ins().myOffice]?.[right];

/** Is there anything that he may do with a member? Only those below him must obey. */
export function mayManage(member: Member): boolean {
  const model = GuildModel.ins(), isOwn = model.memberList.some(({ Uid }) => Uid === member.Uid);
  return isOwn && RANKS.indexOf(member.Office) > RANKS.indexOf(model.myOffice) && (mayDo('IsKick') || mayDo('IsOffice'));
}

/** A window closes when the player's office does not allow any more what it is for. */
export function closeWithout(right: keyof ClubOfficeData, window: Pick<BaseWin, 'refreshOn' | 'closeSelf'>): void {
  const model = GuildModel.ins();
  window.refreshOn(() => void (model.myGuildInfo && !mayDo(right) && window.closeSelf()), ...model.on('GUILD_INFO_CHANGE'));
}
