import type { ById, Int } from '../kinds';

/** The heroes who may stay silent after a defeat. */
export type Table = ById<Int>;
