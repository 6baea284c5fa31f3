import type { PotentialUpGrade } from '../../../../build/types/tables';
import { BagModel } from '../../../bag/BagModel';
import { Conf } from '../../../framework/config/Conf';
import type { BagItemInfo } from '../../../records/BagItemInfo';

/** The rarities that potential has. */
export const PO_RARE_ARR: readonly number[] = [4, 6, 8, 12];
/** The places of a hero. */
export const PLACES: readonly number[] = [601, 602, 603, 604];
/** The red points of `PotentialModel`: by hero and place, whether 1 a piece can be worn there, 2 the one there can rise. */
export const ePotentialRedType = { slot: 1 } as const;

/** How many of an item a raise takes, and how many are free for it. */
export interface Material {
  no: number;
  had: number;
  need: number;
}

let makers: { table: object; of: Map<number, number> } | undefined;

/** Knows how potential rises. */
export class PotentialHelp {
  /** The item that becomes that one; the first where several do. */
  static madeFrom(itemNo: number): number | undefined {
    const table = Conf.PotentialUpGrade;
    if (makers?.table !== table) {
      makers = { table, of: new Map() };
      for (const [no, { SecItemNo }] of Object.entries(table)) if (!makers.of.has(SecItemNo)) makers.of.set(SecItemNo, Number(no));
    }
    return makers.of.get(itemNo);
  }

  /** What the next rank of a piece takes; the piece itself is one of its kind. Nothing at the highest rank. */
  static materials({ ItemNo, WearId }: BagItemInfo): Material[] | undefined {
    const row = Conf.PotentialUpGrade[ItemNo];
    return row && costs(row, ItemNo).map((cost) => (cost.no === ItemNo && !WearId ? { ...cost, had: cost.had - 1 } : cost));
  }

  /** Can the piece rise, perhaps after its material has been made? */
  static canUp(piece: BagItemInfo): boolean {
    const materials = PotentialHelp.materials(piece);
    const short = materials?.find(isShort);
    return !!materials && (!short || PotentialHelp.canUpNeed(short.no));
  }

  /** Can that material be made? */
  static canUpNeed(itemNo: number): boolean {
    const row = Conf.PotentialUpGrade[PotentialHelp.madeFrom(itemNo) ?? 0];
    return !!row && !costs(row, itemNo).some(isShort);
  }
}

export const isShort = ({ had, need }: Material): boolean => had < need;

/** Of its own kind a piece takes one less. */
const costs = ({ Cost }: PotentialUpGrade, own: number): Material[] =>
  Cost.map(([no, count]) => ({ no, had: BagModel.ins().getGoodsNumByNo(no, true), need: no === own ? count - 1 : count }));
