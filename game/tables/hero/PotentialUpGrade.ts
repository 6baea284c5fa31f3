import type { Id, Int } from '../kinds';

/** What a piece of potential becomes, and what it costs: items with how many. */
export interface PotentialUpGrade {
  Cost: [Id<'ItemData'>, Int][];
  SecItemNo: Id<'ItemData'>;
}
