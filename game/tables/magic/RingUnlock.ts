import type { ById, Id } from '../kinds';

/** What a ring that is open brings while all four elements meet on it. */
export interface RingUnlock {
  Attr: Id<'GodSoulAttrs'>;
}

/** By hero, grade of the plate and ring. */
export type Table = ById<ById<ById<RingUnlock>>>;
