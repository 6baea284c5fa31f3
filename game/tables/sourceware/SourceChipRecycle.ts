import type { Int } from '../kinds';

/** What a chip is worth when it is recycled, by its rarity. */
export interface SourceChipRecycle {
  Exp: Int;
}
