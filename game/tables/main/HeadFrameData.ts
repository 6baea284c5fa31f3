import type { Int } from '../kinds';

/** The frames around a player's picture. */
export interface HeadFrameData {
  IconId: Int;
  /** Set for one that ends, in seconds. */
  TermTime?: Int;
  /** What unlocks it. */
  ActivationItem?: Int;
}
