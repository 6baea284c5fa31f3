import type { Int } from '../kinds';

/** Any of these makes a skill active: a suit of god equipment, or something that the hero has learnt. */
interface Condition {
  Stype?: Int;
  Rare?: Int;
  Count?: Int;
  runeNo?: Int;
}

/** The skills of grids that do not always count, by their numbers. */
export interface GameGirdSkillTypeData {
  /** 1 asks for god equipment, 2 for what the hero has learnt. */
  Type: Int;
  ConnectInfo: Condition[];
}
