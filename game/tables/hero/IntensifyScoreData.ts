import type { Id } from '../kinds';

/** The ways in which a hero grows, by their kinds: 1 level, 2 equipment, 3 holy weapon, 4 skills, 5 soul jades. */
export interface IntensifyScoreData {
  Name: string;
  Des: string;
  /** The function that must be open. */
  JumpTo: Id<'ActivateData'>;
}
