import type { ById, Id, Int } from '../kinds';

/** The tiers of the contest for pillars, by edition and tier. */
export interface OreBattleTier {
  /** So many ore coins a spot yields in each `OreCountTime`. */
  OreRate: Int;
  /** 1 to 4: how it looks, and what it is called. */
  TierType?: Int;
  /** So many spots each area has, and so many areas there are at least. */
  MaxOreCnt: Int;
  MinAreaCnt: Int;
  /** What the player must have won in the foreign land. */
  ChapterNo: Int;
  GateNo: Int;
  BonusesNo: Id<'OreBattleBonuses'>;
  /** Plundering a player there wins these ore coins, and this. */
  AddBarry: Int;
  BarryReward: Id<'RewardData'>;
  /** The island on the map: its size, and where its middle is. */
  DBParam: { scale: number; center: Int };
}

export type Table = ById<ById<OreBattleTier>>;
