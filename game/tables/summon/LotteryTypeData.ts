import type { ById } from '../kinds';
import type { Lottery } from '../shared';

/** The draws of the tavern, by the number that the server knows them by. */
export type Table = ById<Lottery>;
