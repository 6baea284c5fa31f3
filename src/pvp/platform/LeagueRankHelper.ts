import type { platform_league } from '../../../build/types/messages';
import { CmnRankHelper } from '../../ui/rank/CmnRankHelper';
import { AbattoirModel } from './AbattoirModel';

/** On which servers somebody is looked up: those of all platforms, or those of the zone. */
const Server = { ALL: 1, ZONE: 19 } as const;
const ALL_SERVERS = 0;
const FIGHT = 1;

/** Reads the rankings of the league. The list that is loaded says where its players are found. */
export class LeagueRankHelper extends CmnRankHelper {
  /** Servers go by their numbers here. */
  static override getSerName = (): string => '';
  static override getFightType = (): number => FIGHT;
  static override getSerType = (): number => (AbattoirModel.ins().rankSelIdx === ALL_SERVERS ? Server.ALL : Server.ZONE);
}

/** The area and the number of somebody's server. */
export const serverOf = ({ area_name = '', server_id }: Pick<platform_league.Rank, 'server_id'> & { area_name?: string }): string =>
  `${area_name}[s${server_id}]`;
