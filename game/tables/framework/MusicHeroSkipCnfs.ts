import type { ById, Int } from '../kinds';

/** The heroes who may stay silent when they are called. */
export type Table = ById<Int>;
