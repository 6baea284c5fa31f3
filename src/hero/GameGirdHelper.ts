import type { GameGirdSkillTypeData } from '../../build/types/tables';
import { BagModel } from '../bag/BagModel';
import { Conf } from '../framework/config/Conf';
import { ItemKind } from '../records/itemKinds';
import { suitBonuses } from './equip/god/suits';

type SuitRanks = Readonly<Record<number, Readonly<Record<number, number>>>>;

/** What a skill of a grid asks for before it counts. */
export const GirdSkillType = { Common: 0, GodEqu: 1, Rune: 2 } as const;
export const GirdSkillStute = { isNoAct: 0, isAct: 1 } as const;

/** The grid of another player's hero: its rarity, and what its skills make stronger of all that he has learnt. */
interface OtherGrid {
  Rare: number;
  runes: readonly number[];
}

/** Knows the grids of heroes. */
export class GameGirdHelper {
  /** The effect around what a grid makes stronger, by the rarity of the grid. */
  static readonly GameGirdSmallEff: Readonly<Record<number, string>> = {};

  /** Is it spent on them? */
  static checkIsGameGirdNeedItem(_itemNo: number): boolean {
    return false;
  }

  /** Does the grid of a hero make that potential stronger? */
  static checkRuneSkillIsAct(_heroId: number, _itemNo: number): boolean {
    return false;
  }

  static getGirdSkillType(skillNo: number): { type: number; skillCnf: GameGirdSkillTypeData['ConnectInfo'] } {
    const { Type: type = GirdSkillType.Common, ConnectInfo: skillCnf = [] } = Conf.GameGirdSkillTypeData[skillNo] ?? {};
    return { type, skillCnf };
  }

  /** The suits of god equipment that a hero wears: by suit and number of pieces, the rarity that so many have. */
  static getGodEquSuit(wearId: string): SuitRanks {
    const ranks: Record<number, Record<number, number>> = {};
    for (const { suit, suitNum, rare, isActive } of suitBonuses(BagModel.ins().getEquipArrByHeroId(wearId, [ItemKind.HOLY_DRESS]))) {
      if (isActive) (ranks[suit] ??= {})[suitNum] = rare;
    }
    return ranks;
  }

  /** The items that a hero has learnt from. */
  static getHeroWearPotion(wearId: string): number[] {
    return BagModel.ins().getEquipArrByHeroId(wearId, [ItemKind.POTENTIAL]).map(({ ItemNo }) => ItemNo);
  }

  static disOtherGird(_gird: unknown): OtherGrid | null {
    return null;
  }
}
