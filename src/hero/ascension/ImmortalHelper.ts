import type { immortal } from '../../../build/types/messages';
import type { ImmortalRune } from '../../../build/types/tables';
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { HERO_LOCK_TYPE1 } from '../../framework/util/constants';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Func } from '../../gate/Func';
import { AttrUtil, type AttrRow } from '../../records/AttrUtil';
import { type Attrs, HeroItemInfo } from '../../records/HeroItemInfo';
import { RoleHelper } from '../../role/RoleHelper';
import { HeroModel } from '../HeroModel';
import { servesHero, universalStacks } from '../rare/heroCards';
import { HeroRareModel } from '../rare/HeroRareModel';
import { ImmortalModel } from './ImmortalModel';
import { GOD, HALF_IMMORTAL, IMMORTAL, PAGES, SLOTS, TASKS } from './ranks';

/** What lights a slot: heroes of a star rank, or an item; and how much of it the player has. */
export interface RuneCost {
  Type: 'hero' | 'item';
  needNum: number;
  hasNum: number;
  /** Of the hero or the item. */
  itemNo: number;
  heroRare?: number;
}

const DIAMONDS = 'realyuanbao';

/** What lit slots add together; a record gets a new list of pages when one changes. */
const sums = new WeakMap<readonly immortal.RunePage[], Attrs>();

const slotOf = (set: number, page: number, slot: number): ImmortalRune | undefined => Conf.ImmortalRune[set]?.[page]?.[slot];

/** Knows what heroes need to become immortal. */
export class ImmortalHelper {
  static isImmShow(this: void): boolean {
    return ActivateUtils.checkIsOpen(Func.ASCENSION);
  }

  static checkIsOpenImm(this: void): boolean {
    return ActivateUtils.checkIsOpen(Func.ASCENSION);
  }

  /** The last step: half immortal, and all tasks are done. */
  static checkCanUpImm({ Id, Rare, config }: HeroItemInfo): boolean {
    return Rare === HALF_IMMORTAL && (config?.MaxRare ?? 0) >= IMMORTAL && ImmortalHelper.checkImmTaskFinCnt(Id) >= TASKS;
  }

  /** Does the reward of a task wait? */
  static checkHadFinish({ Id }: HeroItemInfo): boolean {
    return ImmortalModel.ins().tasksOf(Id).some((task) => !task.taked && ImmortalHelper.isTaskDone(task));
  }

  /** The first step: he has seen himself as a god, and what he needs is there. */
  static checkCanUpHalfImm(hero: HeroItemInfo): boolean {
    const isAwake = !!ImmortalModel.ins().ImmortalHeros[hero.Id]?.awake;
    return hero.Rare === GOD && (hero.config?.MaxRare ?? 0) > GOD && isAwake && !!HeroRareModel.ins().rpHeroTabUpRare[hero.Id];
  }

  static isTaskDone({ id, value }: immortal.ImmortalTask): boolean {
    return value >= (Conf.ImmortalTask[id]?.TValue ?? Infinity);
  }

  static checkImmTaskFinCnt(heroId: number): number {
    return ImmortalModel.ins().tasksOf(heroId).filter(ImmortalHelper.isTaskDone).length;
  }

  // Runes

  /** Could one of his slots be lit with what the player has? */
  static CheckWenIsCanUp(hero?: HeroItemInfo): boolean {
    const set = hero?.config?.ImmRuneNo;
    if (!set || hero.Rare < HALF_IMMORTAL) return false;
    const pages = ImmortalModel.ins().ImmortalHeros[hero.Id]?.runes ?? [];
    const page = pages.findIndex(({ slots }) => slots.length < SLOTS) + 1 || pages.length + 1;
    if (page > PAGES) return false;
    const lit = pages[page - 1]?.slots ?? [];
    const canBeLit = (slot: number) => isMet(ImmortalHelper.getImmorRuneActCost(set, page, slot, hero.HeroNo, false));
    return Object.keys(Conf.ImmortalRune[set]?.[page] ?? {}).map(Number).some((slot) => !lit.includes(slot) && canBeLit(slot));
  }

  static getRuneActAttr(set: number, page: number, slot: number): AttrRow[] {
    return AttrUtil.getAttrArr(slotOf(set, page, slot)?.Attrs ?? {});
  }

  /** What all his lit slots add. */
  static getAllWenAttr(set: number, { Id }: HeroItemInfo): Attrs {
    const pages = ImmortalModel.ins().ImmortalHeros[Id]?.runes;
    if (!pages) return {};
    let sum = sums.get(pages);
    if (!sum) {
      sum = AttrUtil.combineAttrObjs(...pages.flatMap(({ id, slots }) => slots.map((slot) => slotOf(set, id, slot)?.Attrs ?? {})));
      sums.set(pages, sum);
    }
    return sum;
  }

  static getSocreByAttr(attrs: Attrs): number {
    return Math.round(HeroItemInfo.getScore(attrs));
  }

  /** `isChosen` counts the heroes whom the player has chosen for the slot; else all whom he could choose. */
  static getImmorRuneActCost(set: number, page: number, slot: number, heroNo: number, isChosen = true): RuneCost[] {
    const { NeedHero, NeedItems = [] } = slotOf(set, page, slot) ?? {};
    const items = NeedItems.map(({ ItemNo, ItemCnt }): RuneCost => {
      return { Type: 'item', itemNo: ItemNo, needNum: ItemCnt, hasNum: BagModel.ins().getItemNum(ItemNo) };
    });
    if (!NeedHero) return items;
    const { Rare, Cnt } = NeedHero;
    const hasNum = isChosen ? ImmortalModel.ins().sellectHeroArr.length : freeFor(heroNo, Rare);
    return [{ Type: 'hero', itemNo: heroNo, heroRare: Rare, needNum: Cnt, hasNum }, ...items];
  }

  static checkRunePosCan(set: number, page: number, slot: number, heroNo: number): boolean {
    return isMet(ImmortalHelper.getImmorRuneActCost(set, page, slot, heroNo, true));
  }

  /** The set that the rune atlas shows: that of the hero whom the player looks at. */
  static getimmRuneNo(this: void): number {
    return HeroModel.ins().currentHeroInfo?.config?.ImmRuneNo ?? 1;
  }

  static getResetCost(this: void): { itemNo: string; num: number; type: number }[] {
    return [{ itemNo: DIAMONDS, num: Conf.HeroCfgData.ImmResetYuan, type: RoleHelper.getMoneyId(DIAMONDS) ?? 0 }];
  }
}

/** How many the player could give for a slot without a second thought: heroes who are free, and cards. */
function freeFor(heroNo: number, rare: number): number {
  const lineUp = HeroModel.ins().heroIdList;
  const isFree = ({ Id, LockType, Rare }: HeroItemInfo) => Rare === rare && LockType !== HERO_LOCK_TYPE1 && !lineUp.includes(Id);
  const cards = universalStacks().filter(({ ItemNo }) => servesHero(ItemNo, heroNo, rare, false));
  return cards.reduce((sum, { Amount }) => sum + Amount, HeroModel.ins().getHeroAry(heroNo).filter(isFree).length);
}

const isMet = (costs: readonly RuneCost[]) => costs.length > 0 && costs.every(({ needNum, hasNum }) => hasNum >= needNum);
