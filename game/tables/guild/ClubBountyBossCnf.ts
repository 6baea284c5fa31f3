import type { Id, Int } from '../kinds';

/** The bounty bosses, in the order in which they come. */
export interface ClubBountyBossCnf {
  /** The last day of the server on which it comes; 0 for all that follow. */
  Day: Int;
  /** The battle in which it stands. */
  BattleNo: Int;
  /** Styled. */
  Desc: string;
  Skills: Id<'HeroSkillDes'>[];
}
