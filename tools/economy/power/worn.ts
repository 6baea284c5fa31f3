/*
 * Serves four kinds of things by one routine, driven by the table of kinds. Place by place it
 * dresses the team, melts what nobody wears if the kind allows it, and raises the rest. The bag is
 * read again for each step, because the step before changes it.
 */
import { tables } from '../../../sandbox/data';
import { ItemKind } from '../../../src/records/itemKinds';
import { Func } from '../../../src/gate/Func';
import type { Life } from '../Life';

const HOLY = 306;
const [FIRST_ART, FIRST_JADE] = [601, 700];

/** What heroes wear beside their gear: where it lies, how it is put on, made stronger and melted. */
const kinds = [
  {
    source: 'holy weapons', func: Func.HOLY_TEMPLE, places: [HOLY], raise: [995, 996, 1997],
    wear: (id: number, equip_id: number) => [50, { id, equip_id }],
  },
  {
    source: 'arts', kind: ItemKind.POTENTIAL, places: [FIRST_ART, FIRST_ART + 1, FIRST_ART + 2, FIRST_ART + 3], raise: [976],
    // The place goes out as it is, 602 as 602; jades count theirs from 1.
    wear: (heroId: number, equip_id: number, pos: number) => [979, { heroId, equip_id, pos }],
  },
  {
    source: 'jades', places: [701, 702, 703, 704], raise: [3512], melt: 3514,
    // Place 702 goes out as pos 2.
    wear: (hero_id: number, id: number, place: number) => [3510, { hero_id, id, pos: place - FIRST_JADE }],
  },
  {
    source: 'holy dress', func: Func.GOD_EQUIP, places: [901, 902, 903, 904], raise: [3502], melt: 3504,
    wear: (hero_id: number, id: number) => [3500, { hero_id, ids: [id] }],
  },
] as const;

/** The best pieces for those who fight; they are raised, and the others melted. */
export default function wear(life: Life): void {
  // A kind without func has no gate of its own and is always open.
  const isOpen = (kind: (typeof kinds)[number]) => !('func' in kind) || life.has(kind.func);
  for (const no of Object.keys(tables.PyxUnlockData)) if (life.has(Func.HOLY_TEMPLE)) life.ask('holy weapons', 997, { item_no: Number(no) });
  for (const { source, places, wear, raise, ...more } of kinds.filter(isOpen)) {
    const ask = (id: number, body: object) => life.ask(source, id, body);
    for (const place of places) {
      const pieces = () => life.state.bag.items.filter(({ ItemNo }) => tables.ItemData[ItemNo]!.SubKind === place);
      if (!pieces().length) continue;
      for (const { Id } of life.team) {
        // WearId is text while Id is a number, hence the template. Nothing worn counts as 0, so
        // whatever is free beats it.
        const worn = pieces().find(({ WearId }) => WearId === `${Id}`)?.ItemNo ?? 0;
        // The higher item number counts as the better piece; an equal one is not swapped.
        const [best] = pieces().filter(({ WearId, ItemNo }) => !WearId && ItemNo > worn).sort((a, b) => b.ItemNo - a.ItemNo);
        if (best) ask(...(wear(Id, best.Id, place) as [number, object]));
      }
      // Melting waits until the whole team has chosen, or later heroes would lose their pieces.
      // What heroes outside the team wear is spared too.
      if ('melt' in more) ask(more.melt, { ids: pieces().filter(({ WearId }) => !WearId).map(({ Id }) => Id) });
      for (const { Id: id } of pieces().filter(({ WearId }) => WearId)) {
        // One body serves all these questions, so it carries the same Id under three names.
        for (const how of raise) while (ask(how, { id, item_id: id, equip_id: id, cnt: 1, ids: [] }));
      }
    }
  }
}
