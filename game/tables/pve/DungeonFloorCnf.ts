import type { ById, Id, Int } from '../kinds';

/** Who stands at a place of a floor: 1 to 4 the guards, 5 the boss. */
export interface DungeonFloorCnf {
  Monster: Id<'MonsterData'>;
  Grade: Int;
  /** So many more come with him. */
  Others: Int;
  RewardNo: Id<'RewardData'>;
}

export type Table = ById<ById<DungeonFloorCnf>>;
