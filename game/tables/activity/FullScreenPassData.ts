import type { ById } from '../kinds';

/** A chapter of the full-screen game, the first at 0: its levels in order. */
export interface FullScreenPassData {
  PassNo: { Name: string }[];
}

export type Table = ById<FullScreenPassData>;
