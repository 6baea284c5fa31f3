import type { Int } from '../kinds';

/** How much a career hates another: the nearest of it, the others, and whoever of it struck first. */
export interface HateData {
  Hate: Int;
  BeHate: Int;
  NearHatred: Int;
  Hatred: Int;
  AtkHatred: Int;
}

export type Table = HateData[];
