import type { VipGiftLib, VipLvl } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';

export type NobleGift = VipGiftLib['Pos'][number];

/** How a noble gift is had. */
export const GiftType = { FREE: 0, MONEY: 1, DIAMONDS: 2 } as const;

const NO_GIFTS: readonly NobleGift[] = [];

/** What the tables say of VIP levels. */
export class VipConfigHelp {
  static getLvCnfsMap(): Readonly<Record<number, VipLvl>> {
    return Conf.VipLvl;
  }

  static getLvCnf(level: number): VipLvl | undefined {
    return Conf.VipLvl[level];
  }

  /** The noble gifts of a level; most have none. */
  static getGifts(level: number): readonly NobleGift[] {
    return Conf.VipGiftLib[(Conf.VipLvl[level]?.VipGiftLib ?? 0) - 1]?.Pos ?? NO_GIFTS;
  }
}
