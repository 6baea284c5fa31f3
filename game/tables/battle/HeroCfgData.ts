import type { Id, Int } from '../kinds';

/** The cards that a hero draws when he comes back to life. */
export interface HeroCfgData {
  /** The last one is the final card. */
  CardBuffIds: Id<'BuffData'>[];
  /** So many draws, or this chance in percent, give the final card. */
  CardCount: Int;
  CardRate: Int;
  /** The levels that one press can reach, and the seconds for which it is offered. */
  HeroCanUpGrade: Int[];
  HeroOneKeyTime: Int;
  /** From this level on a break shows no levels. */
  HideGrade: Int;
  /** The highest star rank of void heroes by themselves. */
  TheVoidMaxRare: Int;
  /** The seconds before a linked hero may choose another camp. */
  LinkChange: Int;
  /** Heroes about whom the player is asked before they become material. */
  EatHeroAry: Id<'HeroData'>[];
  /** From this level on a hero counts as trained. */
  RareUpLimit: { grade: Int };
  /** Whom the player may allow to go when a hero is lifted at one press. */
  OneKeySacrificeNos: Id<'HeroData'>[];
  /** The highest star rank at which heroes leave by themselves. */
  DisbandLimitRare: Int;
  /** Diamonds for resetting the runes of a hero. */
  ImmResetYuan: Int;
  /** From this star rank on the player is asked before heroes are given back. */
  LayOffTipRare: Int;
  /** Up to this level a reset is free. */
  HeroConsumeGrade: Int;
}

export type Table = HeroCfgData;
