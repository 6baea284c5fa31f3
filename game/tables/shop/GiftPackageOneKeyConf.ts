import type { Id } from '../kinds';

/** The pack that buys all packs of a kind at once, by their kind. */
export interface GiftPackageOneKeyConf {
  ChongZhiId: Id<'PayData'>;
}
