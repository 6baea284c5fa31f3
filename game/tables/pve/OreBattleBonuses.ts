import type { ById, Id, Int } from '../kinds';

/** What members of a guild who hold spots of the same tier have of each other, by group and level. */
export interface OreBattleBonuses {
  /** In 1/10000 of the yield. */
  AddRate: Int;
  AttrNo: Id<'OreBattleAttr'>;
  /** From so many members on. */
  StartCnt: Int;
}

export type Table = ById<ById<OreBattleBonuses>>;
