import type { HaloCnf } from '../../../build/types/tables';
import { ASSIST } from '../../records/places';

const LIGHT = 5;
const DARK = 6;
/** All of light and dark, and both of them. */
const LIGHT_AND_DARK = 11;
const FIELD = 5;

/** The halo of a side, and how many of it are of light or dark. */
export interface Halo {
  readonly id: number;
  readonly lightDarkNum: number;
}

export type Haloed = number | { readonly camp?: number | undefined; readonly pos?: number };

type HaloNeed = NonNullable<HaloCnf['OpenType']>[number];
type Counts = Map<number, number>;

/** The best halo that those on the field have together. */
export function haloOf(side: readonly Haloed[], halos: Readonly<Record<number, HaloCnf>>): Halo {
  const counts: Counts = new Map();
  for (const one of side) {
    if (typeof one !== 'number' && (!one.pos || one.pos === ASSIST)) continue;
    const camp = typeof one === 'number' ? one : (one.camp ?? 0);
    counts.set(camp, (counts.get(camp) ?? 0) + 1);
  }
  const light = counts.get(LIGHT) ?? 0, dark = counts.get(DARK) ?? 0, lightDarkNum = light + dark;
  const ids = Object.keys(halos).map(Number).filter((id) => halos[id]!.OpenType);
  ids.sort((a, b) => (halos[b]!.AttrSort ?? 0) - (halos[a]!.AttrSort ?? 0) || a - b);
  const id = ids.find((one) => {
    return one === LIGHT_AND_DARK ? lightDarkNum === FIELD && light > 0 && dark > 0 : checkHaloOpenTypes(halos[one]!.OpenType!, counts);
  });
  return { id: id ?? 0, lightDarkNum };
}

/** Are there enough of each camp? Light and dark stand in for the others, as far as they go. */
export function checkHaloOpenTypes(needs: readonly HaloNeed[], camps: ReadonlyMap<number, number>): boolean {
  const counts: Counts = new Map(camps);
  const left = (camp: number) => counts.get(camp) ?? 0;

  /** Fills up from light and dark. Who has nobody of his own is filled from one of them only. */
  function fill(own: number, wanted: number): boolean {
    const jokers = [LIGHT, DARK].sort((a, b) => left(b) - left(a) || a - b);
    if (own + left(LIGHT) + left(DARK) < wanted) return false;
    let missing = wanted - own;
    const taken = jokers.map((camp, i) => {
      const count = i && !own ? 0 : Math.min(left(camp), missing);
      missing -= count;
      return count;
    });
    if (missing) return false;
    jokers.forEach((camp, i) => counts.set(camp, left(camp) - taken[i]!));
    return true;
  }

  const open: HaloNeed[] = [];
  for (const { Camp, CampHeroCnt } of needs.filter((need) => need.Camp)) {
    if (left(Camp!) >= CampHeroCnt) counts.set(Camp!, left(Camp!) - CampHeroCnt);
    else if (Camp === LIGHT || Camp === DARK || !fill(left(Camp!), CampHeroCnt)) return false;
  }
  const others = () => [...counts].filter(([camp, count]) => camp !== LIGHT && camp !== DARK && count > 0).sort(([a], [b]) => a - b);
  for (const need of needs.filter(({ Camp }) => !Camp)) {
    const exact = others().find(([, count]) => count === need.CampHeroCnt);
    if (exact) counts.set(exact[0], 0);
    else open.push(need);
  }
  const rest = others().sort(([, a], [, b]) => b - a);
  return open.sort((a, b) => b.CampHeroCnt - a.CampHeroCnt).every(({ CampHeroCnt }, i) => {
    const count = rest[i]?.[1] ?? 0;
    return count >= CampHeroCnt || fill(count, CampHeroCnt);
  });
}
