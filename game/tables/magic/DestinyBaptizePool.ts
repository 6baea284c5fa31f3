import type { ById, Int } from '../kinds';

/** What washing can bring: the values of each attribute by their grades. */
export interface WashRange {
  Attr: string;
  Min: Int;
  Max: Int;
  Color: Int;
}

export type Table = ById<WashRange[]>;
