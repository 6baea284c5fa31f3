import type { ExlusiveForge, ExlusiveSkillDesc } from '../../../../build/types/tables';
import { BagHelp } from '../../../bag/BagHelp';
import { Conf } from '../../../framework/config/Conf';
import { HERO_LOCK_TYPE2 } from '../../../framework/util/constants';
import { type AttrRow, AttrUtil } from '../../../records/AttrUtil';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { HeroItemInfo } from '../../../records/HeroItemInfo';
import type { PropItemInfo } from '../../../records/PropItemInfo';
import { effectsByRank } from '../../../ui/item/itemEffects';
import { HeroModel } from '../../HeroModel';
import { exclusiveOf } from '../../state/wornPlaces';
import { iconOf } from '../iconOf';
import { ExclusiveEquModel } from './ExclusiveEquModel';
import { OPEN_RARE } from './openRare';

/** What a step costs: things, or copies of a hero at a star rank. */
export interface ExclusiveCost {
  Type: 'item' | 'hero';
  /** Of the item, or of the hero. */
  itemNo: number;
  num: number;
  rare?: number;
}

/** What an exclusive item does from a level on. */
export interface ExclusiveSkill {
  des: string;
  active: boolean;
  rare: number;
  /** The level; left out where it goes without saying. */
  from?: number;
}

/** So many levels make the next rarity, and the next great step of its skill. */
const STEP = 10;
const FIRST_RARE = 4;
const SKILL_RARE = 6;

/** Knows the items that are made for single heroes. */
export class ExclusiveEquipHelper {
  static getOpenRare(_heroNo?: number): number {
    return OPEN_RARE;
  }

  /** The item of a hero at a level, whoever has brought it there. */
  static bagInfo({ itemNo, grade, heroId }: { itemNo: number; grade: number; heroId: number }): BagItemInfo {
    return BagHelp.bagInfo({ Id: heroId, ItemNo: itemNo, Amount: 1, Streng: grade, WearId: `${heroId}` });
  }

  static getRareByStreng(level: number): number {
    return FIRST_RARE + 2 * Math.floor(level / STEP);
  }

  /** The frame of its icon, and what plays around it. */
  static getRareEffectName(level: number): { Rare: number; EffectName: string | undefined } {
    const Rare = ExclusiveEquipHelper.getRareByStreng(level);
    return { Rare, EffectName: effectsByRank[Rare]?.[0] };
  }

  /** The item as its level makes it look. */
  static iconOf(piece: BagItemInfo): PropItemInfo {
    return Object.assign(iconOf(piece), { Rare: ExclusiveEquipHelper.getRareByStreng(piece.Streng ?? 0) });
  }

  /** The item of a hero who has activated it. */
  static getExclusive(_heroNo: number, id: number): BagItemInfo | undefined {
    const hero = HeroModel.ins().heroInfo[id];
    return hero && (hero.ExclusiveGrade ?? -1) >= 0 ? exclusiveOf(hero) : undefined;
  }

  /** The item of a hero at a level, whoever has it. */
  static getOtherExclusive(heroNo: number, level: number): BagItemInfo | undefined {
    return exclusiveOf(Object.assign(new HeroItemInfo(heroNo), { Id: 0, ExclusiveGrade: level }));
  }

  /** What leads from a level to the next one; nothing from the highest. */
  static getCostInfo(_itemNo: number, level: number, heroNo: number): ExclusiveCost[] {
    const { ItemNo, ItemCnt, CostRare = 0, CostNum = 0 } = forge(heroNo, level + 1) ?? {};
    if (!ItemNo) return [];
    const copies: ExclusiveCost[] = CostNum ? [{ Type: 'hero', itemNo: heroNo, rare: CostRare, num: CostNum }] : [];
    return [{ Type: 'item', itemNo: ItemNo, num: ItemCnt! }, ...copies];
  }

  static getActive(heroNo: number): ExclusiveCost[] {
    const { NeedItemNo, NeedItemCnt = 0 } = Conf.ExlusiveItems[heroNo] ?? {};
    return NeedItemNo ? [{ Type: 'item', itemNo: NeedItemNo, num: NeedItemCnt }] : [];
  }

  static getEquAttr(itemNo: number, level: number): AttrRow[] | undefined {
    const rows = AttrUtil.getAttrArr(AttrUtil.getEquipAttrs(itemNo, level));
    return rows.length ? rows : undefined;
  }

  /** What its next great step brings. */
  static getSkillInfo(itemNo: number, level: number): ExlusiveSkillDesc | undefined {
    return Conf.ExlusiveSkillDesc[itemNo]?.[Math.floor(level / STEP) * STEP];
  }

  /** All that it does, step by step. */
  static getSkills(itemNo: number, level: number): ExclusiveSkill[] {
    const item = Object.values(Conf.ExlusiveItems).find((row) => row.ItemNo === itemNo);
    if (!item) return [];
    const levels = Object.keys(Conf.ExlusiveForge[item.ForgeId] ?? {}).map(Number).filter((from) => from % STEP === 0);
    const steps = levels.map((from) => ({ from, des: Conf.ExlusiveSkillDesc[itemNo]?.[from - STEP]?.NextSkill ?? '' }));
    const all = [{ from: 0, des: item.ActiveSkillDes }, ...steps.filter(({ des }) => des)];
    return all.map((one) => ({ ...one, active: level >= one.from, rare: SKILL_RARE }));
  }

  /** The star rank that the hero needs for the next level. */
  static getUpGradeLimit(heroNo: number, level: number): number {
    return forge(heroNo, level + 1)?.HeroRare ?? 0;
  }

  /** Diamonds for setting it back; nothing before the first level. */
  static getDestroyCost(heroNo: number, level: number): { num: number }[] {
    const { Reset } = forge(heroNo, level) ?? {};
    return Reset ? [{ num: Reset }] : [];
  }

  /** Who can be used up for the item of a hero: free copies of him, those first who are missed least. */
  static getCanCostHero({ Id, HeroNo }: HeroItemInfo, rare: number): HeroItemInfo[] {
    const isFree = (one: HeroItemInfo) =>
      one.Id !== Id && one.LockType === HERO_LOCK_TYPE2 && !one.BingTheVoidSId && !one.BingNormalSId && !one.isInJadeThorone;
    return HeroModel.ins().heroes
      .filter((one) => one.HeroNo === HeroNo && one.Rare === rare && isFree(one))
      .sort((a, b) => (a.IsWar || 0) - (b.IsWar || 0) || a.Grade - b.Grade);
  }

  /** Chooses the first ones beforehand. */
  static putInSelletHero(candidates: readonly HeroItemInfo[], count: number): void {
    ExclusiveEquModel.ins().sellectHeroArr.push(...candidates.slice(0, count));
  }
}

const forge = (heroNo: number, level: number): ExlusiveForge | undefined =>
  Conf.ExlusiveForge[Conf.ExlusiveItems[heroNo]?.ForgeId ?? 0]?.[level];
