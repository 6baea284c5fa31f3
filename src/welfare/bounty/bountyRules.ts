import type { RTConf, RTInfo } from '../../../build/types/tables';

/** What a task wants of the heroes who go: so many, of a star rank or of a camp where that is said. */
export interface Condition {
  readonly count: number;
  readonly rare?: number;
  readonly camp?: number;
  readonly isMet: boolean;
}

/** What counts of a hero. */
export interface Traveller {
  readonly camp: number;
  readonly rare: number;
}

/** How these heroes meet what the task wants. */
export function conditionsOf({ Heroes, HeroRare, Camps = [] }: RTInfo, heroes: readonly Traveller[]) {
  const [rare = 0, count = 0] = HeroRare ?? [];
  const qualityCDT: Condition[] = [{ count: Heroes, isMet: heroes.length === Heroes }];
  if (count) qualityCDT.push({ count, rare, isMet: heroes.filter((hero) => hero.rare >= rare).length >= count });
  const campCDT = Camps.map((camp): Condition => ({ count: 1, camp, isMet: heroes.some((hero) => hero.camp === camp) }));
  return { qualityCDT, campCDT };
}

/** Does the hero count for it? */
export const suits = ({ camp, rare }: Traveller, wish: Condition): boolean =>
  rare >= (wish.rare ?? 0) && (!wish.camp || camp === wish.camp);

/** As many as the task wants: who fulfils most of what is still missing goes first, and of those the first in the list. */
export function choose<T extends Traveller>(row: RTInfo, heroes: readonly T[]): T[] {
  const chosen: T[] = [], left = [...heroes];
  while (chosen.length < row.Heroes && left.length) {
    const { qualityCDT: [, ...ranks], campCDT } = conditionsOf(row, chosen), open = [...ranks, ...campCDT].filter(({ isMet }) => !isMet);
    const uses = left.map((hero) => open.filter((wish) => suits(hero, wish)).length);
    chosen.push(...left.splice(uses.indexOf(Math.max(...uses)), 1));
  }
  return chosen;
}

/** The points that accepting a task costs. */
export const pointsFor = (integral: number, { Scale }: RTConf, isCheaper: boolean): number =>
  isCheaper ? (integral * Scale) / 100 : integral;

/** The diamonds that end a task so many seconds early. */
export const speedPrice = (seconds: number, { Free, Speed, UnitTime }: RTConf): number =>
  seconds <= Free ? 0 : Speed * Math.ceil(seconds / UnitTime);
