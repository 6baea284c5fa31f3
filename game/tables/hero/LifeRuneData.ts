import type { Id } from '../kinds';

/** The life runes that heroes can have; each hero chooses between his. */
export interface LifeRuneData {
  HeroNo: Id<'HeroData'>;
  /** How it looks. */
  ItemNo: Id<'ItemData'>;
  Name: string;
  /** What it does; {0} stands for what its level makes of it. */
  Des: string;
  /** How it rises. */
  GradeId: Id<'LifeRuneGrade'>;
}
