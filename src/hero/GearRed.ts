/*
 * Answers which red points a hero's equipment gets by comparing what he wears with what nobody
 * wears. The constructor splits the bag into free pieces by kind and worn pieces by hero and kind,
 * and of() only reads these lists for each hero. They are a snapshot, so pieces put on or gained
 * later need a new instance.
 */
import { BagModel } from '../bag/BagModel';
import { feature } from '../framework/event/features';
import type { BagItemInfo } from '../records/BagItemInfo';
import type { HeroItemInfo } from '../records/HeroItemInfo';
import { canHideRed } from './hiddenRed';

const NORMAL = [301, 302, 303, 304];
const GOD = [901, 902, 903, 904];
const EXCLUSIVE = 105;

type Value = 'AppreisalWithoutAwake' | 'Score';
type Pieces = readonly BagItemInfo[];

/**
 * Math.max of nothing is -Infinity, so callers must make sure that there are pieces.
 */
const best = (pieces: Pieces, value: Value) => Math.max(...pieces.map((piece) => piece[value] ?? 0));
/**
 * Any free piece beats an empty place; otherwise the best free one must be strictly better than
 * the first worn one. With 50 worn, free pieces of 40 and 60 give true, and one of exactly 50
 * gives false.
 */
const isBetter = (worn: Pieces, free: Pieces, value: Value) =>
  free.length > 0 && (!worn.length || best(free, value) > (worn[0]![value] ?? 0));

/** Is there better equipment in the bag than heroes wear? The bag is sorted once for all of them. */
export class GearRed {
  private readonly free = new Map<number, BagItemInfo[]>();
  private readonly worn = new Map<string, BagItemInfo[]>();

  constructor() {
    // Without the god equipment feature its kinds are not sorted in at all.
    for (const subKind of [...NORMAL, ...(feature('GodEquipModel') ? GOD : [])]) {
      const pieces = BagModel.ins().getEqArrBySubKind(subKind, true);
      this.free.set(subKind, pieces.filter(({ WearId }) => !WearId));
      for (const piece of pieces) if (piece.WearId) this.wornAt(piece.WearId, subKind).push(piece);
    }
  }

  /** The groups of a hero's red points for what he wears. */
  of(hero: HeroItemInfo) {
    const god = feature('GodEquipModel');
    const ask = (subKinds: readonly number[], isRed: (worn: Pieces, free: Pieces) => boolean) =>
      subKinds.map((subKind) => [subKind, isRed(this.wornAt(hero.Id, subKind), this.free.get(subKind) ?? [])] as const);
    const any = (entries: readonly (readonly [number, boolean])[]) => entries.some(([, on]) => on);
    // Hiding affects only the exclusive group below; the other groups ignore it.
    const isHidden = hero.ShowItemRed === 0 && canHideRed(hero);
    return {
      2: Object.fromEntries(ask(NORMAL, GearRed.equipRed)),
      3: { [EXCLUSIVE]: !isHidden && !!feature('ExclusiveEquModel')?.getIsRed(hero) },
      5: {
        1: any(ask(NORMAL, GearRed.equipOnePutRed)),
        2: !!god && any(ask(GOD, (worn, free) => !!god.equipOnePutRed(free, worn))),
      },
      7: god ? Object.fromEntries(ask(GOD, (worn, free) => !!god.equipRed(free, worn, false))) : {},
    };
  }

  /**
   * These two use no `this`, which lets of() hand them over as plain functions.
   */
  static equipRed(this: void, worn: Pieces, free: Pieces): boolean {
    return isBetter(worn, free, 'AppreisalWithoutAwake');
  }

  static equipOnePutRed(this: void, worn: Pieces, free: Pieces): boolean {
    return isBetter(worn, free, 'Score');
  }

  /**
   * A missing list is stored before it is returned, because the constructor pushes into the
   * result. The key joins both numbers as text, such as "12 301", so a hero's id may come as
   * number or string.
   */
  private wornAt(heroId: number | string, subKind: number): BagItemInfo[] {
    const key = `${heroId} ${subKind}`;
    let pieces = this.worn.get(key);
    if (!pieces) this.worn.set(key, (pieces = []));
    return pieces;
  }
}
