import type { Id, Int } from '../kinds';

/** What lies on the board of the dungeon, and what is used there. */
export interface DungeonItemCnf {
  /** Of buffs with {0} for their strength. */
  ItemName: string;
  ItemDesc: string;
  /**
   * 10 a buff; 20 heals, 21 wakes the fallen, 22 removes a guard; 30 a spring, 40 a trader, 50 a guess, 60 a lottery; 1 what
   * is taken by itself.
   */
  ItemType: Int;
  ItemClientExtra?: Int[];
  /** 1: it is taken by itself. */
  AutoCollect?: Int;
  Skill?: Id<'ExtraSkillData'>;
  RewardNo?: Id<'RewardData'>;
  /** In diamonds, where it can be bought. */
  Price?: Int;
}

export type KeyArt = 'icon_ydmj_{}_png';
