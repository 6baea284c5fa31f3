import type { ById, ByName } from '../kinds';

/** Sets of attributes that destiny gives. */
export type Table = ById<ByName<number>>;
