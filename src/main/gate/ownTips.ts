import type { ActivateData } from '../../../build/types/tables';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { GameSceneModel } from '../../role/GameSceneModel';
import { call } from '../../framework/event/features';
import { Func } from './Func';

const DAY = 86400;
/** The activity behind function 1207. */
const JADE = 103;

/** Whole days; the last one counts as one. */
function untilJade(): string {
  const next = call('JadeActivateModel.getActData', JADE)?.nextTime;
  if (!next) return Lang.ACTIVATE_NOT_OPEN;
  const left = next - GameSceneModel.ins().serverTime;
  return StringUtils.format(Lang.GUILD_MATCH_OPEN_TIPS, Math.max(1, Math.floor(left / DAY)));
}

/** What those read who come too early to functions whose row does not say it all. Features add their own. */
export const ownTips: Record<number, (row: ActivateData) => string> = {
  1131: ({ Valum }) =>
    StringUtils.format(Lang.GUILD_MATCH_OPEN_TIPS, (Valum?.ServerStartTime ?? 0) - GameSceneModel.ins().serverOpenDay),
  [Func.TEAM_ARENA]: ({ Info }) => (call('WorldTeamModel.isChange') ? Lang.NOOPENTIPS : Info),
  1207: untilJade,
  [Func.THEMES]: () => Lang.ACT_NOT_OPEN,
};
