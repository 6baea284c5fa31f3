import type { Id } from '../kinds';

/** What a piece of destiny adds before its first star. */
export interface DestinyStarZero {
  AttrNo: Id<'DestinyAttr'>;
}
