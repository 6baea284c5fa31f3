import type { ById, Id, Int } from '../kinds';

/** What a skill of destiny does, by the grade of the soul disk of the hero who has it. */
export interface DestinySkillLv {
  /** The grades that it is for. */
  Star: Int;
  End: Int;
  SkillDes: string;
  /** The element that it hangs on, as soul pieces have it; any without. */
  ShenPoType?: Int;
  /** The picture in its corner. */
  Corner?: string;
  PassiveNo: Id<'PassiveSkillData'>;
}

export type Table = ById<ById<DestinySkillLv>>;
