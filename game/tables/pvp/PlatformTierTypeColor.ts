import type { Int } from '../kinds';

/** By tier: the rank whose colour its name has. */
export interface PlatformTierTypeColor {
  Rare: Int;
}
