/*
 * Goes circle by circle: it puts rarer bones into the eight places, feeds the circle with loose
 * ones, and last with the circle's own item for as long as that is accepted.
 */
import { tables } from '../../../sandbox/data';
import { MYZLHelp } from '../../../src/hero/circle/MYZLHelp';
import { Func } from '../../../src/gate/Func';
import type { Life } from '../Life';

const PLACES = [1, 2, 3, 4, 5, 6, 7, 8];

const rareOf = (no = 0) => tables.ItemData[no]?.Rare ?? 0;

/** The best bones for each circle; the others feed it. */
export default function bones(life: Life): void {
  if (!life.has(Func.STONES)) return;
  const ask = (id: number, body: object) => life.ask('bones', id, body);
  for (const [key, { SubKind, SubItem }] of Object.entries(tables.Ncircle_Info)) {
    const circle_id = Number(key), own = () => life.state.bag.items.filter(({ ItemNo }) => tables.ItemData[ItemNo]!.SubKind === SubKind);
    const free = () => own().filter(({ WearId }) => !WearId).sort((a, b) => rareOf(b.ItemNo) - rareOf(a.ItemNo));
    // Circle 3 has the places 31 to 38.
    for (const pos of PLACES.map((place) => 10 * circle_id + place)) {
      const worn = own().find((one) => one.Pos === pos), best = free().find(({ ItemNo }) => MYZLHelp.fits(ItemNo, pos));
      // An empty place counts as rarity 0, and equal rarity changes nothing, so bones aren't
      // swapped for their like.
      if (best && rareOf(best.ItemNo) > rareOf(worn?.ItemNo)) ask(1104, { pos, item_id: best.Id });
    }
    // The bag is read again after the places are served, so that a bone just put on isn't fed.
    for (const { Id, ItemNo } of free()) {
      if (!MYZLHelp.isSpecialItem(ItemNo)) ask(1103, { circle_id, rock_ids: [Id], item_cnt: 0, back_cnt: 0 });
    }
    while (life.state.bag.items.some(({ ItemNo }) => ItemNo === SubItem) && ask(1103, { circle_id, item_cnt: 1, back_cnt: 0 }));
  }
}
