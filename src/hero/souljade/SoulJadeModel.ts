import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseModel } from '../../framework/event/BaseModel';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleModel } from '../../role/RoleModel';
import type { BagItemInfo } from '../../records/BagItemInfo';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { ItemKind } from '../../records/itemKinds';
import { HeroModel } from '../HeroModel';
import { SOULJADE_HIDE_KEY, SOULJADE_NAME_INDEX } from './constants';
import { jadeTiers } from './jadeTiers';

/** A place of a hero, and the jade that lies there. */
export interface JadeSlot {
  SubKind: number;
  Pos: number;
  BagItem?: BagItemInfo;
}

/** What the jades of a hero bring at one rarity. */
export interface JadeSuit {
  Rare: number;
  Career: number;
  SlotAry: readonly JadeSlot[];
  /** By number of pieces. */
  SuitCnf: Readonly<Record<number, unknown>>;
  /** What counts already: by rarity, then by number of pieces. */
  SuitObj: Readonly<Record<number, Readonly<Record<number, true>>>>;
}

export const rareOf = ({ ItemNo, Rare }: BagItemInfo): number => Rare || (Conf.ItemData[ItemNo]?.Rare ?? 0);
const byWorth = (a: BagItemInfo, b: BagItemInfo) => rareOf(b) - rareOf(a) || (b.Streng ?? 0) - (a.Streng ?? 0);

/** Knows the soul jades of heroes. */
export class SoulJadeModel extends BaseModel {
  /** "稀有". */
  static rareName(rare: number): string {
    return Lang.SOUL_RARE_NAME[rare] ?? '';
  }

  /** Is one jade better than another one, or than none? */
  static isBetter(jade: BagItemInfo, worn: BagItemInfo | undefined): boolean {
    return !worn || byWorth(jade, worn) < 0;
  }

  /** Does the list of a place leave out what the hero wears there? */
  get hidesWorn(): boolean {
    return !!Number(CommonUtils.getLocalStorage(SOULJADE_HIDE_KEY));
  }
  set hidesWorn(on: boolean) {
    CommonUtils.saveLocalStorage(SOULJADE_HIDE_KEY, on ? 1 : 0);
  }

  slotsOf(heroId: number): JadeSlot[] {
    const worn = BagModel.ins().getEquipArrByHeroId(heroId, [ItemKind.SOUL_JADE]);
    return SOULJADE_NAME_INDEX.map((SubKind, i) => {
      const BagItem = worn.find(({ ItemNo }) => Conf.ItemData[ItemNo]!.SubKind === SubKind);
      return { SubKind, Pos: i + 1, ...(BagItem && { BagItem }) };
    });
  }

  suitsOf({ Id, HeroNo }: HeroItemInfo): JadeSuit[] {
    const SlotAry = this.slotsOf(Id);
    const SuitObj: Record<number, Record<number, true>> = {};
    for (const { rare, pieces } of jadeTiers(SlotAry.flatMap(({ BagItem }) => (BagItem ? rareOf(BagItem) : [])))) {
      (SuitObj[rare] ??= {})[pieces] = true;
    }
    const { Career = 0 } = Conf.HeroData[HeroNo] ?? {};
    return Object.entries(Conf.HunYuSuit).map(([rare, SuitCnf]) => ({ Rare: Number(rare), Career, SlotAry, SuitCnf, SuitObj }));
  }

  /** By hero of the line-up, then by place: a better jade lies in the bag. */
  getSoulJadeRpMap(): Record<number, Record<number, boolean>> {
    const { Open1, Open2: [day, level], OpenGrade } = Conf.HunYuConf, { lv } = RoleModel.ins();
    if (lv < Open1 && !(lv >= level && GameSceneModel.ins().serverOpenDay >= day)) return {};
    const best = SOULJADE_NAME_INDEX.map((subKind) => BagModel.ins().getEqArrBySubKind(subKind).sort(byWorth)[0]);
    const redOf = ({ BagItem, Pos }: JadeSlot, i: number) => [Pos, !!best[i] && SoulJadeModel.isBetter(best[i], BagItem)];
    const grown = HeroModel.ins().lineUp.filter(({ Grade }) => Grade >= OpenGrade);
    return Object.fromEntries(grown.map(({ Id }) => [Id, Object.fromEntries(this.slotsOf(Id).map(redOf))]));
  }
}
