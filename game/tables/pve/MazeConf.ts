import type { Id, Int } from '../kinds';

/** The maze. */
export interface MazeConf {
  /** Who comes to those that have gone through it often enough. */
  ShowHero: Id<'HeroData'>;
  /** Days until it begins anew. */
  Days: Int;
}

export type Table = MazeConf;
