import type { GiftPackageShop } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';

/** When packs begin anew, and all packs for material. */
export const PackKind = { WEEK: 2, MONTH: 3, DAY: 4, MATERIAL: 5 } as const;

/** A pack with its number. */
export interface PackRow extends GiftPackageShop {
  readonly Id: number;
}

/** Reads the table of packs. */
export class GiftShopHelper {
  /** Those of a kind, in the order in which they are shown. */
  static getGiftPackageConfByKind(kind: number, subKind?: number): PackRow[] {
    return Object.entries(Conf.GiftPackageShop)
      .map(([id, row]: [string, GiftPackageShop]) => ({ ...row, Id: Number(id) }))
      .filter(({ Kind, LiftKind }) => Kind === kind && (subKind === undefined || LiftKind === subKind))
      .sort((a, b) => a.Seqen - b.Seqen);
  }

  /** Can it be bought only so many times? */
  static isLimited({ Kind, MaterialLimitType }: GiftPackageShop): boolean {
    return Kind !== PackKind.MATERIAL || !!MaterialLimitType;
  }
}
