import type { ById, ByName, Int } from '../kinds';

/** What each stage of the spirit tree gives: to the tree, and to heroes. The first stage is 0. */
export type Table = ById<[ByName<Int>, ByName<Int>]>;
