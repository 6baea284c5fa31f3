import type { Id } from '../kinds';

/** What a piece of destiny adds at each of its stars. */
export interface DestinyStar {
  Star: { AttrNo: Id<'DestinyAttr'> }[];
}
