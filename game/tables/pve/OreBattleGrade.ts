import type { Art, Id, Int } from '../kinds';

/** The grades of the contest's titles: those in a row with the same picture are one title. */
export interface OreBattleGrade {
  GradeName: string;
  NameIcon: Art<'{}', string>;
  /** What it adds to the yield of a spot, in 1/10000. */
  AddRate: Int;
  AttrNo: Id<'OreBattleAttr'>;
  /** "2_5": what must be won in the foreign land first, a chapter and a pass. */
  NeedExp: string;
}
