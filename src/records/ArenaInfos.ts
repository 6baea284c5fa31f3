/** What the arena knows. It is empty until the player has been there. */
export class ArenaInfos {
  EnterInfo?: { rank: number; time: number; score: number; season: number };
  /** The opponents, the strongest first. */
  FightRank?: { integral: number }[];
  /** Challenges that cost nothing. */
  FreeTime?: number;
  Score?: number;
  BattleTime?: number;
  BoxInfo?: unknown;
  /** May the battles be skipped? */
  isSkip?: boolean;
  ArenaRank?: { rank: number }[];
  SelfRank?: unknown;
  Time?: number;
}
