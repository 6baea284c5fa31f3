/*
 * Wakes wares, raises them, then fills the three places of the box; the state is fetched once, so
 * the loops see progress only while it is changed in place.
 */
import { tables } from '../../../sandbox/data';
import { Func } from '../../../src/gate/Func';
import type { Life } from '../Life';

/** Wakes and raises his magic wares, and shows them in the box. */
export default function magic(life: Life): void {
  if (!life.has(Func.MAGIC_WARES)) return;
  const ask = (id: number, body: object) => life.ask('magic', id, body), { magic: own } = life.state;
  for (const no of Object.keys(tables.MagicData)) ask(2262, { magic_id: Number(no) });
  for (const { MagicNo: magic_id } of own.wares) while (ask(2263, { magic_id }));
  // After each success the wares are sorted again, so the lowest grade has the first turn.
  while ([...own.wares].sort((a, b) => a.Grade - b.Grade).some(({ MagicNo: magic_id }) => ask(2259, { magic_id })));
  for (const id of Object.keys(tables.MagicResonance)) ask(2264, { id: Number(id) });
  while (ask(2269, { medicineNum: 1 }));
  for (const posId of [1, 2, 3]) {
    ask(2270, { posId });
    // A filled place is left as it is; an empty one takes the first ware accepted.
    for (const { MagicNo: magicNo } of own.wares) if (!own.box[posId] && ask(2271, { posId, magicNo })) break;
  }
}
