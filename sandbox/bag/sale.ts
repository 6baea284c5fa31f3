/*
 * Takes unworn, unawakened equipment out of the bag and pays for it in one sum, priced by the
 * rarity and star of its table row.
 */
import { DRESS_KINDS } from '../../src/bag/bagConstants';
import { tables } from '../data';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { isFree, takeFrom } from './bag';
import { handOver } from './rewards';

export default handlers({
  /** Buys equipment back. */
  2251: (player, { se_info = [] }) => {
    const { items } = player.state.bag;
    // An id named twice makes the set smaller than the list, and the request is refused before
    // anything is taken.
    if (!se_info.length || new Set(se_info.map(({ item_id }) => item_id)).size < se_info.length) refuse(213);
    let cash = 0;
    for (const { item_id, cnt } of se_info) {
      const item = items.find(({ Id }) => Id === item_id) ?? refuse(211);
      const { SubKind, Rare, Star = 1 } = tables.ItemData[item.ItemNo]!;
      if (!isFree(item) || item.AwakeLv || !DRESS_KINDS.includes(SubKind)) refuse(213);
      takeFrom(player, item, cnt);
      cash += (tables.EquipSell[Rare]?.[Star]?.count ?? refuse(213)) * cnt;
    }
    return { rinfo: handOver(player, [{ tagtype: 'cash', count: cash }]) };
  },
});
