import type { Id, Int } from '../kinds';

/** The dungeon, which is played in periods. */
export interface DungeonCnf {
  /** From this floor on, or after so many battles, replays can be left out. */
  LayerSkip: Int;
  BattleTimesSkip: Int;
  /** So many floors can be swept in a period. */
  WipeCount: Int;
  MaxHeros: Int;
  /** What opens when a guard falls: rows and columns of the board, from the first to the last. */
  MonsterAroundTiles: { seq: Int; rows: [Int, Int]; cols: [Int, Int] }[];
  /** Rock, paper, scissors: what can be staked, and what comes back in percent: won, lost, a draw. */
  GuessCash: Int[];
  GuessDiamond: Int[];
  GuessOdds: [Int, Int, Int];
  /** The wheel of a lottery. */
  Wheel: Id<'RewardData'>[];
  /** For so many guards, and for the floors behind the player. */
  KillRewards: { Kills: Int; RewardNo: Id<'RewardData'> }[];
  FloorRewards: { Floor: Int; RewardNo: Id<'RewardData'> }[];
}

export type Table = DungeonCnf;
