import type { ById, Int } from '../kinds';

/** The heroes who may stay silent with their greatest skill. */
export type Table = ById<Int>;
