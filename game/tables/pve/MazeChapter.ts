import type { Id, Int } from '../kinds';

/** The chapters of the maze. */
export interface MazeChapter {
  Name: string;
  Rooms: Int;
  /** The room with two doors, an easy and a hard one, and the function that opens the hard one. */
  Diff: Int;
  DiffOpen: Id<'ActivateData'>;
  /** The level of its first enemies. */
  Grade: Int;
}
