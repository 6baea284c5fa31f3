/*
 * Goes once through the shop's rows and asks for the free ones.
 */
import { tables } from '../../../sandbox/data';
import { priceOf } from '../../../sandbox/shop/orders';
import type { Life } from '../Life';

/** The packs that cost nothing. */
export default function packs(life: Life): void {
  for (const [id, { ChongZhiId }] of Object.entries(tables.GiftPackageShop)) {
    // Without a ChongZhiId the row's own key names the pack; otherwise `priceOf` must give zero or
    // nothing.
    if (!ChongZhiId) life.ask('packs', 376, { id: Number(id) });
    else if (!priceOf(ChongZhiId)) life.ask('packs', 631, { ChongZhiId });
  }
  life.ask('packs', 2699);
}
