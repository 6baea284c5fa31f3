import type { Id, Int } from '../kinds';

/** The soul maps. */
export interface SoulSpulseMapInfo {
  AllPoints: Id<'SoulSpulsePointInfo'>[];
  /** It opens once more soul power than this has been spent. */
  UnlockNeed: Int;
}
