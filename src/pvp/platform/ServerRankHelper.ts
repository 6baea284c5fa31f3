import { AbattoirModel } from './AbattoirModel';
import { LeagueRankHelper } from './LeagueRankHelper';

const ALL_SERVERS = 0;
const EVERYWHERE = 1;

/** Reads the rankings of the servers: the list that is loaded says where its players are found. */
export class ServerRankHelper extends LeagueRankHelper {
  static override getSerType = (): number => (AbattoirModel.ins().rankSelIdx === ALL_SERVERS ? EVERYWHERE : LeagueRankHelper.getSerType());
}
