import type { arena } from '../../build/types/messages';

/** What the arena knows. It is empty until the player has been there. */
export class ArenaInfos {
  EnterInfo?: arena.S2c_arenaUI;
  /** The opponents, the strongest first. */
  FightRank?: arena.ArenaRankInfo[];
  /** Challenges that cost nothing. */
  FreeTime?: number;
  Score?: number;
  /** The challenges of this week. */
  BattleTime?: number;
  BoxInfo?: arena.BoxInfo[];
  /** Are battles skipped? */
  isSkip?: boolean;
  ArenaRank?: arena.ArenaRankInfo[];
  SelfRank?: arena.ArenaRankInfo;
  Time?: number;
}
