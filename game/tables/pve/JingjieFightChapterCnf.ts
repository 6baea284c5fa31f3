import type { ById, Id, Int } from '../kinds';

/** The star chapters, and what opens them. */
export interface JingjieFightChapterCnf {
  Name: string;
  /** The chapter that must be passed first, with so many stars in it. */
  PreChapter?: Id<'JingjieFightChapterCnf'>;
  Stars?: Int;
  /** The player's level. */
  Grade?: Int;
  /** What a quick battle brings. */
  SweepRewardNo: Id<'RewardData'>;
}

export type Table = ById<JingjieFightChapterCnf>;
