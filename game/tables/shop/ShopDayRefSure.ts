import type { ById } from '../kinds';

/** The rare goods of the daily shop, by the number of the item: who refreshes while one is there is asked first. */
export interface ShopDayRefSure {}

export type Table = ById<ShopDayRefSure>;
