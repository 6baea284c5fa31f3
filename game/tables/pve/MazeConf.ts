import type { Id, Int } from '../kinds';

/** The maze. */
export interface MazeConf {
  /** Who comes to those that have gone through it often enough. */
  ShowHero: Id<'HeroData'>;
  /** Days until it begins anew. */
  Days: Int;
  /** What is in the box of a room: of the first, the second and the third of three. */
  Boxes: Id<'RewardData'>[];
}

export type Table = MazeConf;
