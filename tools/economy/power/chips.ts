/*
 * Draws chips until refused, then goes through the wares: chips go in first, then the ware is
 * asked for, put in use and given to the team.
 */
import { tables } from '../../../sandbox/data';
import { ItemKind } from '../../../src/records/itemKinds';
import { Func } from '../../../src/gate/Func';
import type { Life } from '../Life';

const IN_USE = 2;

/** Fills the wares of armour with chips, and gives them to those who fight. */
export default function chips(life: Life): void {
  if (!life.has(Func.CHIP_RESEARCH)) return;
  const ask = (id: number, body = {}) => life.ask('chips', id, body);
  while (ask(1828));
  for (const { s_source_no } of life.state.wares.list) {
    // A copy is sorted, as sort would reorder the bag itself; the highest number comes first.
    for (const { ItemNo, Id, WearSourceNo } of [...life.state.bag.items].sort((a, b) => b.ItemNo - a.ItemNo)) {
      // Looked up anew for each chip: once one of a sub kind is in this ware, lower ones of that
      // sub kind stay out.
      const { Kind, SubKind } = tables.ItemData[ItemNo]!, isThere = life.state.bag.items.some((one) => {
        return one.WearSourceNo === s_source_no && tables.ItemData[one.ItemNo]!.SubKind === SubKind;
      });
      if (Kind === ItemKind.CHIP && !WearSourceNo && !isThere) ask(1823, { s_source_no, item_ids: [Id] });
    }
    ask(1821, { s_source_no });
    ask(1822, { s_source_no, state: IN_USE });
    life.team.forEach(({ Id }, i) => ask(1825, { s_source_no, hero_id: Id, pos_no: i + 1 }));
  }
}
