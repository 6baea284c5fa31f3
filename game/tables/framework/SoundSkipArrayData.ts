import type { ById, Int } from '../kinds';

/** The heroes who may stay silent when they join a line-up. */
export type Table = ById<Int>;
