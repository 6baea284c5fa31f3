import type { platform_league } from '../../../build/types/messages';
import { CmnRankHelper } from '../../ui/rank/CmnRankHelper';

const FIGHT = 1;
/** Players are looked up on the servers of the zone. */
const ZONE = 19;

/** Reads the rankings of the league. */
export class LeagueRankHelper extends CmnRankHelper {
  /** Servers go by their numbers here. */
  static override getSerName = (): string => '';
  static override getFightType = (): number => FIGHT;
  static override getSerType = (): number => ZONE;

  /** The area and the number of somebody's server. */
  static serverOf({ area_name, server_id }: Pick<platform_league.Rank, 'server_id' | 'area_name'>): string {
    return `${area_name || ''}[s${server_id}]`;
  }
}
