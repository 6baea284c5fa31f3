import type { ById, ByName } from '../kinds';

/** Sets of attributes that destiny gives: at its stars, and with several values of high grades. */
export type Table = ById<ByName<number>>;
