import type { Id, Int } from '../kinds';

/** The rules of the legion's event. */
export interface ArmyGroupBossCnf {
  /** So many teams fight for a stage, by its type. */
  CommBattleCnt: Int;
  SmallBattleCnt: Int;
  EliteBattleCnt: Int;
  /** The lives of the great boss; after them he cannot die. */
  BossHpCnt: Int;
  /** Star stones that count for every suit. */
  AddSuitItems: Id<'ItemData'>[];
  /** So many maps can be cleared a day, and so many battles fought with the great boss. */
  MaxMapCnt: Int;
  BossBattleCnt: Int;
  /** So many heroes can be lifted. */
  HeroUpCnt: Int;
  BossMonster: Id<'MonsterData'>;
  BossGrade: Int;
  /** What each life that was taken brings, the first one first. */
  HpRewards: Id<'RewardData'>[];
}

export type Table = ArmyGroupBossCnf;
