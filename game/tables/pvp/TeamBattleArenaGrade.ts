import type { ById, Id, Int } from '../kinds';

/** A grade of the teams from all servers. */
export interface TeamBattleArenaGrade {
  Name: string;
  /** From so many points on; below the second nobody loses any. */
  Point: Int;
  /** What it brings each player, once a season. */
  RewardNo: Id<'RewardData'>;
}

export type Table = ById<TeamBattleArenaGrade>;
