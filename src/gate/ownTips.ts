import type { ActivateData } from '../../build/types/tables';
import { Conf } from '../framework/config/Conf';
import { Lang } from '../framework/config/Lang';
import { DateUtils } from '../framework/util/DateUtils';
import { StringUtils } from '../framework/util/StringUtils';
import { DAY } from '../framework/util/seconds';
import { ActivateUtils } from '../framework/view/ActivateUtils';
import { GameSceneModel } from '../role/GameSceneModel';
import { RoleAttr } from '../role/RoleAttr';
import { RoleModel } from '../role/RoleModel';
import { call, feature } from '../framework/event/features';
import { Func } from './Func';

/** The activity behind function 1207. */
const JADE = 103;
/** Asks the guild on behalf of the legion. */
const LEGION = 2;

/** Whole days; the last one counts as one. */
function untilJade(): string {
  const next = call('JadeActivateModel.getActData', JADE)?.nextTime;
  if (!next) return Lang.ACTIVATE_NOT_OPEN;
  const left = next - GameSceneModel.ins().serverTime;
  return StringUtils.format(Lang.GUILD_MATCH_OPEN_TIPS, Math.max(1, Math.floor(left / DAY)));
}

/** The guilds hunt from a day of the server on. */
function untilBounty({ Info }: ActivateData): string {
  const { ServerDay, StartTime } = Conf.ClubBountyCnf;
  return ActivateUtils.checkIsOpen(Func.GUILD) ? StringUtils.format(Lang.CLUBBOUNTY_OPEN_TIPS, ServerDay, StartTime) : Info;
}

/** Legions are for guilds that play with those of other servers. */
function untilLegion({ Info }: ActivateData): string {
  const guild = feature('GuildModel'), { ExpedGrade } = Conf.ClubConfData, grade = RoleModel.ins().getAttrValue<number>(RoleAttr.ClubGrade);
  if (guild?.checkGuildAdvanceIsOpen(LEGION)) {
    return StringUtils.format(Lang.GUILD_ENTER_CROSS_TIME_TIPS, DateUtils.getFormatByTimeStamp(guild.adVanceLeftTime));
  }
  if (!grade) return Lang.NOT_JOIN_GUILD4;
  return grade < ExpedGrade ? StringUtils.format(Lang.GUILD_LEVEL_OPEN_TIPS, ExpedGrade) : Info;
}

/** What those read who come too early to functions whose row does not say it all. Features add their own. */
export const ownTips: Record<number, (row: ActivateData) => string> = {
  1131: ({ Valum }) =>
    StringUtils.format(Lang.GUILD_MATCH_OPEN_TIPS, (Valum?.ServerStartTime ?? 0) - GameSceneModel.ins().serverOpenDay),
  [Func.TEAM_ARENA]: ({ Info }) => (call('WorldTeamModel.isChange') ? Lang.NOOPENTIPS : Info),
  [Func.WORLD_TEAM]: ({ Info }) => (call('WorldTeamModel.isChange') ? Info : Lang.NOOPENTIPS),
  1207: untilJade,
  1208: untilBounty,
  1217: untilBounty,
  [Func.LEGION_BOSS]: untilLegion,
  [Func.THEMES]: () => Lang.ACT_NOT_OPEN,
  [Func.HERO_TRIAL]: () => Lang.ACT_NOT_OPEN,
};
