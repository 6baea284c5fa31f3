import type { Id } from '../kinds';

/** By fight type: the one whose limits it shares. */
export interface MercenaryMapCnf {
  MapFightType?: Id<'HeroArrayName'>;
}
