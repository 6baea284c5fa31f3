import type { ActLimitGift } from '../../../../build/types/tables';
import { Conf } from '../../../framework/config/Conf';

export interface GiftRow extends ActLimitGift {
  readonly Id: number;
}

/** What the tab of a pack says besides its name. */
export const ActLimitGiftsViewSkinState = { Number: 1 } as const;

/** The looks that packs have, by the kind that their numbers tell. */
export const GiftKind = { NORMAL: 0, SPIRIT: 1, GRID: 2 } as const;
export type GiftKind = (typeof GiftKind)[keyof typeof GiftKind];

/** The type of those that a server's first days bring. */
export const OPENING_GIFTS = 4;

const known = new WeakMap<object, readonly GiftRow[]>();

/** What the tables say of packs that are there for a while. */
export class ActLimitGiftsHelp {
  static getRows(): readonly GiftRow[] {
    const table = Conf.ActLimitGift;
    let rows = known.get(table);
    if (!rows) {
      rows = Object.entries(table).map(([id, row]: [string, ActLimitGift]) => ({ ...row, Id: Number(id) }));
      known.set(table, rows);
    }
    return rows;
  }

  static getRow(id: number): GiftRow | undefined {
    return ActLimitGiftsHelp.getRows().find(({ Id }) => Id === id);
  }

  /** In the order of the table. */
  static getLimitCnfsByType(type: number): GiftRow[] {
    return ActLimitGiftsHelp.getRows().filter(({ Type }) => Type === type);
  }

  static getRewardNo({ RewardNo }: GiftRow): number {
    return RewardNo;
  }

  static getKind(id: number): GiftKind {
    if (Math.floor(id / 10_000) === 8) return GiftKind.SPIRIT;
    return Math.floor(id / 1000) === 110 ? GiftKind.GRID : GiftKind.NORMAL;
  }
}
