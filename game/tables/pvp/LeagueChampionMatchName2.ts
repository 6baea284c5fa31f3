import type { ByName } from '../kinds';

/**
 * What matches of the peak championship are called in records: by day, round, bracket (0 where both have one name), stage
 * and session, with "_" between them.
 */
export interface LeagueChampionMatchName2 {
  TitName: string;
}

export type Table = ByName<LeagueChampionMatchName2>;
