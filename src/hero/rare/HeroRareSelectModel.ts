import type { HeroData, HeroUpRare } from '../../../build/types/tables';
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseModel } from '../../framework/event/BaseModel';
import { feature } from '../../framework/event/features';
import { delayFrame, post } from '../../framework/event/marks';
import {
  HERO_LOCK_TYPE2, HERO_RARE1, HERO_UP_RARE_TYPE1, HERO_UP_RARE_TYPE2, HERO_UP_RARE_TYPE3, HeroCamp,
} from '../../framework/util/constants';
import { Vopen } from '../../framework/view/ViewMgr';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { BREAK_STONE } from '../../records/itemKinds';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { Toast } from '../../ui/toast/Toast';
import { HeroModel } from '../HeroModel';
import { HeroUpRareCostItem } from '../../records/HeroUpRareCostItem';
import { cardStacks, piecesOf, universalStacks } from './heroCards';

/** A place for material of a hero at a rank; `currRare` goes before `Rare`. */
export interface RarePlace {
  index: number;
  HeroNo: number;
  Rare: number;
  currRare?: number | undefined;
}

/** The heroes that a step costs, and its break stones. */
export type Needs = Pick<HeroUpRare, 'NeedHero' | 'NeedBreakItemCnt'>;

/** No step takes more cards that stand for any hero. */
const MOST_UNIVERSAL = 2;

const isCard = (entry: HeroItemInfo): entry is HeroUpRareCostItem => HeroUpRareCostItem.isCostItem(entry, true);

/** Who rises to another star rank, and what he eats for it: heroes and cards, place by place. */
export abstract class HeroRareSelectModel extends BaseModel {
  /** Each piece of each hero card, as it was when they were last counted. */
  materialItems: HeroUpRareCostItem[] = [];
  private target: HeroItemInfo | null = null;
  private readonly places = new Map<number, HeroItemInfo[]>();

  // Who rises

  get rareFirstSelectInfo(): HeroItemInfo | null {
    return this.target;
  }

  @post
  setRareFirstSelectInfo(hero: HeroItemInfo | null) {
    this.target = hero;
  }

  /** The same in silence. */
  setPreviewSelectInfo(hero: HeroItemInfo | null): void {
    this.target = hero;
  }

  isUpRareFitstSelectInfo(id: number): boolean {
    return this.target?.Id === id;
  }

  // What is chosen

  @post
  setUpRareSelectDatas(place: number, entries: HeroItemInfo[]) {
    this.places.set(place, entries);
  }

  getUpRareSelectDatas(place: number): HeroItemInfo[] {
    let entries = this.places.get(place);
    if (!entries) this.places.set(place, (entries = []));
    return entries;
  }

  getUpRareIndexInSelectDatas(place: number, { Id }: HeroItemInfo): number {
    return this.getUpRareSelectDatas(place).findIndex((one) => one.Id === Id);
  }

  isInUpRareSelectDatas(place: number, entry: HeroItemInfo): boolean {
    return this.getUpRareIndexInSelectDatas(place, entry) >= 0;
  }

  /** The first place that holds it, apart from one; -1 for none. */
  getIndexInUpRareSelectDatasMap(entry: HeroItemInfo, except?: number): number {
    const holding = this.held.find((place) => place !== except && this.isInUpRareSelectDatas(place, entry));
    return holding ?? -1;
  }

  parseUpRareSelectDatasMap2Array(): HeroItemInfo[] {
    return this.held.flatMap((place) => this.getUpRareSelectDatas(place));
  }

  clearUpRareSelectDatasMap(): void {
    this.places.clear();
  }

  private get held(): number[] {
    return [...this.places.keys()].sort((a, b) => a - b);
  }

  // What fits where

  getNeedCnf(hero: HeroItemInfo, rare = hero.Rare): Needs | undefined {
    return HeroConfigsHelper.getUpRareCnf(rare, hero.config?.Camp ?? 0);
  }

  getUpRareNeedCnf(hero: HeroItemInfo) {
    return HeroConfigsHelper.getUpRareNeedCnf(hero.Rare, hero.config?.Camp ?? 0);
  }

  /** The rank where heroes of his kind rise no more, and feed nobody. */
  protected lastRankOf({ MaxRare }: HeroData): number {
    return MaxRare;
  }

  /** Does it fit a place? The camp that counts is that of the tables, whatever a hero is bound to. */
  upRareWhetherNeedMeterial(entry: HeroItemInfo, place: number, target = this.target, evenLocked = false): boolean {
    if (!target?.config) return false;
    const last = this.lastRankOf(target.config);
    if (target.Rare >= last) return false;
    if (!isCard(entry)) {
      if (entry.Rare === HERO_RARE1 || entry.Rare === last || entry.Id === target.Id) return false;
      if (!evenLocked && entry.LockType !== HERO_LOCK_TYPE2) return false;
    }
    const [kind, rare] = this.getNeedCnf(target)?.NeedHero?.[place] ?? [];
    if (!kind || entry.Rare !== rare) return false;
    const { Camp } = target.config;
    if (kind === HERO_UP_RARE_TYPE1) return entry.HeroNo === target.HeroNo;
    if (kind === HERO_UP_RARE_TYPE2) return isCard(entry) ? entry.Camp.includes(Camp) : entry.config?.Camp === Camp;
    return kind === HERO_UP_RARE_TYPE3 && (isCard(entry) || entry.config?.Camp !== HeroCamp.LINKED);
  }

  /** The place that an entry would go to; -1 for none. */
  getUpRareNeedHeroIndex(entry: HeroItemInfo): number {
    const { target } = this;
    if (!target) return -1;
    const places = this.getNeedCnf(target)?.NeedHero ?? [];
    return places.findIndex((_, place) => !this.upRareCheckNeedHadFull(place) && this.upRareWhetherNeedMeterial(entry, place));
  }

  upRareCheckNeedHadFull(place: number, tell = false, entries: readonly HeroItemInfo[] = this.getUpRareSelectDatas(place)): boolean {
    if (!this.target) return false;
    const [, , count = 0] = this.getNeedCnf(this.target)?.NeedHero?.[place] ?? [];
    const isFull = entries.length >= count;
    if (isFull && tell) Toast.popTip(Lang.HERO_RARE_FULL);
    return isFull;
  }

  /** Puts an entry into the first place that takes it, or takes it out; nothing where no place does. */
  onSelectDataHandle(entry: HeroItemInfo): { arr: HeroItemInfo[]; index: number; isAdd: boolean } | undefined {
    const holding = this.getIndexInUpRareSelectDatasMap(entry);
    const isAdd = holding < 0;
    const index = isAdd ? this.getUpRareNeedHeroIndex(entry) : holding;
    if (index < 0) return undefined;
    const before = this.getUpRareSelectDatas(index);
    const arr = isAdd ? [...before, entry] : before.filter(({ Id }) => Id !== entry.Id);
    this.setUpRareSelectDatas(index, arr);
    return { arr, index, isAdd };
  }

  /** What can be chosen for a place; locked heroes are shown too. */
  getSelectAryData({ index, HeroNo, Rare, currRare }: RarePlace) {
    const camp = HeroConfigsHelper.getHeroDataCnf(HeroNo)?.Camp ?? 0;
    return this.choiceFor(index, HeroConfigsHelper.getUpRareCnf(currRare || Rare, camp));
  }

  protected choiceFor(index: number, needs: Needs | undefined) {
    const [, rare, maxLen = 0] = needs?.NeedHero?.[index] ?? [];
    const fits = (one: HeroItemInfo) => one.Rare === rare && this.upRareWhetherNeedMeterial(one, index, this.target, true);
    const arr = this.materials.filter((one) => fits(one) && this.getIndexInUpRareSelectDatasMap(one, index) < 0);
    return { selectDatas: [...this.getUpRareSelectDatas(index)], maxLen, arr };
  }

  /** The copies of a hero that he may eat without being asked for: those on whom least was spent. */
  getChooseSlefHeros(candidates: readonly HeroItemInfo[], target: HeroItemInfo): HeroItemInfo[] {
    const [, rare, count = 0] = this.getNeedCnf(target)?.NeedHero?.findLast(([kind]) => kind === HERO_UP_RARE_TYPE1) ?? [];
    return candidates
      .filter((one) => !isCard(one) && one.Id !== target.Id && one.LockType === HERO_LOCK_TYPE2 && !one.BingTheVoidSId)
      .filter((one) => one.HeroNo === target.HeroNo && one.Rare === rare)
      .sort((a, b) => a.Grade - b.Grade)
      .slice(0, count);
  }

  /** Chooses them, unless one of them is needed in a line-up. */
  @delayFrame(3)
  autoChooseSlefHeros(target: HeroItemInfo): void {
    if (!this.isUpRareFitstSelectInfo(target.Id)) return;
    const copies = this.getChooseSlefHeros(this.materials, target);
    const ids = copies.map(({ Id }) => Id);
    feature('HeroRareCtrl')?.sendHeroCanDel2(this, ids, false, () => {
      if (!this.isUpRareFitstSelectInfo(target.Id)) return;
      for (const copy of copies) if (this.getIndexInUpRareSelectDatasMap(copy) < 0) this.onSelectDataHandle(copy);
    });
  }

  resetMmaterialItems(): void {
    this.materialItems = [...piecesOf(cardStacks()), ...piecesOf(universalStacks(), true).slice(0, MOST_UNIVERSAL)];
  }

  private get materials(): HeroItemInfo[] {
    return [...this.materialItems, ...HeroModel.ins().heroes];
  }

  // Before anybody is eaten

  /** Asks about a hero who is too good to be any material; `go` puts him in or takes him out. */
  eatConfirm(entry: HeroItemInfo, go: () => void): void {
    if (this.getIndexInUpRareSelectDatasMap(entry) >= 0) return go();
    const place = this.getUpRareNeedHeroIndex(entry);
    if (place < 0) return;
    const [kind] = this.getNeedCnf(this.target!)!.NeedHero![place]!;
    const isSpecial = Conf.HeroCfgData.EatHeroAry.includes(entry.HeroNo) && kind !== HERO_UP_RARE_TYPE1;
    if (isSpecial) Vopen('HeroRareEatView', go, entry.HeroNo);
    else go();
  }

  /** Is everything there, and does the player agree to lose whom he has trained? `go` raises the hero. */
  checkOverLimitMaterial(go: () => void): void {
    if (!this.target) return;
    const { needItems } = this.getUpRareNeedCnf(this.target);
    const held = (no: number) => BagModel.ins().getItemNum(no);
    const costs = [[BREAK_STONE, this.getNeedCnf(this.target)?.NeedBreakItemCnt ?? 0] as const, ...needItems];
    const short = costs.find(([no, count]) => held(no) < count);
    if (short) {
      Vopen('ItemGetWayView', short[0]);
      Toast.popTip(Lang.GODSTAR_NEED_RMPTY);
      return;
    }
    const eaten = this.parseUpRareSelectDatasMap2Array().filter((one) => !isCard(one));
    const isTrained = eaten.some(({ Grade }) => Grade >= Conf.HeroCfgData.RareUpLimit.grade);
    const isOnThrone = eaten.some((one) => one.isInJadeThorone);
    const wearsPotential = eaten.some((one) => !one.isInJadeThorone && !one.isEmptyPotential);
    this.showUpCheckTips(wearsPotential, isTrained, isOnThrone, go);
  }

  showUpCheckTips(wearsPotential: boolean, isTrained: boolean, isOnThrone: boolean, go: () => void): void {
    if (wearsPotential) ConfirmWin.showTips1(Lang.HERO_POTENTIAL_EQUIPED_TIPS);
    else if (isOnThrone) ConfirmWin.showTips(Lang.HERO_UP_RARE_LIMITTIPS_THRONE, go);
    else if (isTrained) ConfirmWin.showTips(Lang.HERO_UP_RARE_LIMITTIPS1, go);
    else go();
  }
}
