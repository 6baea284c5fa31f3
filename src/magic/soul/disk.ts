import type { hero } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import type { RewardEntry } from '../../records/RewardHelp';

/** The rules of soul disks. Places have numbers, whose third digit is that of their ring. */

export const CORE = 5;
/** All elements have to meet on a ring, and one of them is its own. */
export const ELEMENTS = 4;

/** A piece at its place. */
export interface Placed {
  ItemNo: number;
  Pos?: number;
}

/** What a disk consists of. */
export interface Disk<P extends Placed = Placed> {
  heroNo: number;
  /** Of its plate. */
  grade: number;
  slots: readonly Pick<hero.CoreSlot, 'pos' | 'kind'>[];
  pieces: readonly P[];
}

type Hero = Pick<HeroItemInfo, 'HeroNo' | 'GodPlateGrade' | 'core_godsoul_info'>;

/** A plate that has never risen is at its first grade. */
export const gradeOf = ({ GodPlateGrade }: Pick<Hero, 'GodPlateGrade'>): number => GodPlateGrade || 1;

export const diskOf = <P extends Placed>(hero: Hero, pieces: readonly P[]): Disk<P> =>
  ({ heroNo: hero.HeroNo, grade: gradeOf(hero), slots: hero.core_godsoul_info?.pinfo ?? [], pieces });

const elementOf = ({ ItemNo }: Placed) => Conf.ItemData[ItemNo]?.SubKind;

export const ringOf = (pos: number): number => Number(`${pos}`[2]);

/** The rings that are open, each with what it brings. */
export const openRings = (heroNo: number, grade: number) => Conf.RingUnlock[heroNo]?.[grade] ?? {};

/** Do all four elements meet on a ring? And which pieces lie there? */
export interface RingState<P extends Placed> {
  isActivate: boolean;
  items: P[];
}

export function ringState<P extends Placed>(ring: number, { grade, heroNo, pieces }: Disk<P>): RingState<P> {
  const { Pos = [], Fix } = Conf.Ring[ring] ?? {};
  if (!openRings(heroNo, grade)[ring]) return { isActivate: false, items: [] };
  const items = pieces.filter(({ Pos: pos = 0 }) => Pos.includes(pos));
  const isFull = items.length >= ELEMENTS - 1;
  return { isActivate: isFull && new Set([Fix, ...items.map(elementOf)]).size >= ELEMENTS, items };
}

function elementAt(pos: number, disk: Disk): number | undefined {
  const ring = ringOf(pos);
  if (ring === CORE) return disk.slots.find((slot) => slot.pos === pos)?.kind;
  const { isActivate, items } = ringState(ring, disk);
  const piece = isActivate && items.find(({ Pos }) => Pos === pos);
  return piece ? elementOf(piece) : undefined;
}

/** A line is lit when both of its ends have the same element. */
export function isLineLit([from, to]: readonly [number, number], disk: Disk): boolean {
  const element = elementAt(from, disk);
  return element !== undefined && element === elementAt(to, disk);
}

/** So much of an item, or of a money by its key. */
export type Spent = Pick<RewardEntry, 'tagtype' | 'no' | 'count'>;

function summed(all: readonly Spent[]): Spent[] {
  const sums = new Map<number | string, Spent>();
  for (const one of all) {
    const key = one.no ?? one.tagtype;
    sums.set(key, { ...one, count: one.count + (sums.get(key)?.count ?? 0) });
  }
  return [...sums.values()].sort((a, b) => (a.no ?? 0) - (b.no ?? 0));
}

const below = <T>(rows: Readonly<Record<number, T>>, end: number) =>
  Object.entries(rows).flatMap(([at, row]) => (Number(at) > 0 && Number(at) < end ? [row] : []));

/** What the levels of a piece have cost, from the first one on. */
export function spentOnPiece(rare: number, level: number): Spent[] {
  const paid = below(Conf.GodSoulUpGrade[rare] ?? {}, level).flatMap(({ Cost }) => Cost ?? []);
  return summed(paid.map(({ ItemNo: no, Amount: count }) => ({ tagtype: 'item', no, count })));
}

/** What a plate has cost, from its first grade on: the moneys first. */
export const spentOnPlate = (grade: number): Spent[] =>
  summed(below(Conf.GodPlateUpGrade, grade).flatMap(({ NeedItem = [], Virtual = [] }) => [
    ...Virtual.map(({ Tag, Cnt }) => ({ tagtype: Tag, count: Cnt })),
    ...NeedItem.map(({ ItemNo, ItemCnt }) => ({ tagtype: 'item', no: ItemNo, count: ItemCnt })),
  ]));

/** What it costs to wash a core while so many of its places keep their element. */
export function washCost(rare: number, locks: number): Spent[] {
  const { CostMoney, CostNo, CostNum, LockCost } = Conf.CoreSuit[rare]!;
  const [money, items] = (locks > 1 && LockCost[locks - 1]) || [0, 0];
  return [{ tagtype: 'cash', count: CostMoney + money }, { tagtype: 'item', no: CostNo, count: CostNum + items }];
}
