import type { hero } from '../../../build/types/messages';
import type { HeroUpRare } from '../../../build/types/tables';
import { BagModel } from '../../bag/BagModel';
import { frames } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { post } from '../../framework/event/marks';
import { HERO_RARE1, HERO_RARE2, HERO_RARE3, HERO_UP_RARE_TYPE1 } from '../../framework/util/constants';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { PropItemInfo } from '../../records/PropItemInfo';
import { BREAK_STONE } from '../../records/itemKinds';
import { Toast } from '../../ui/toast/Toast';
import { HeroModel } from '../HeroModel';
import type { HeroUpRareCostItem } from '../../records/HeroUpRareCostItem';
import { type BatchRaise, batchRaises } from './batchRaises';
import { cardStacks, piecesOf, servesCamp, servesHero, universalStacks } from './heroCards';
import { HeroRareSelectModel } from './HeroRareSelectModel';
import { HeroUpRareCache } from './HeroUpRareCache';
import { HeroUpRareHelper, type LimitCheck } from './HeroUpRareHelper';

/** Can a hero rise now? Else what is the first thing that keeps him from it. */
export const Readiness = { HIGHEST: 1, LIMITED: 2, SHORT: 4, READY: 10 } as const;

export interface RareReadiness {
  canUpRare: boolean;
  priority: number;
  params?: LimitCheck;
}

/** What became of a raise. */
export interface RareChange {
  data: Partial<hero.S2c_UpRare>;
  upRareHeroItemInfos: PropItemInfo[];
  isBatch: boolean;
}

/** The last rank before heroes ascend. */
const LAST_MORTAL = 19;
const SHORT: RareReadiness = { canUpRare: false, priority: Readiness.SHORT };
const READY: RareReadiness = { canUpRare: true, priority: Readiness.READY };

const held = (no: number) => BagModel.ins().getItemNum(no);

/** Star ranks: who can rise, and what the player has chosen for it. */
export class HeroRareModel extends HeroRareSelectModel {
  /** By hero, as it was when the list was filtered last. */
  readonly cacheWhetherUpRareMap: Record<number, RareReadiness> = {};
  evChangeFlag = false;
  /** Whom the one-key tab takes when it opens. */
  chooseHero: { autoChoose: boolean; hero: HeroItemInfo | null } = { autoChoose: true, hero: null };
  /** Of the hero window's page: 0 for star ranks, others for the steps after them. */
  selIdx = 0;
  heroRareBagFilterHeros: readonly HeroItemInfo[] = [];
  /** Heroes that may go when another one is lifted at one press. */
  HeroOneKeySacrificeIds: readonly number[] = [];
  /** What is chosen there, by place. */
  HeroOneKeyCostHeroItemInfo: Record<number, HeroItemInfo[]> = {};
  /** What shows a hero who has become half immortal, once his own page has played that. */
  halfGodPopParam: readonly [id: number, reply: Partial<hero.S2c_UpRare>, isNew: boolean, text: string] | null = null;

  private readonly counts = new HeroUpRareCache();
  private canRise: Record<number, boolean> = {};
  private canRiseNow: Record<number, boolean> = {};
  /** Have heroes or cards changed since they were counted, and since it was worked out who can rise? */
  private areCountsOld = true;
  private areDotsOld = true;

  override onInitAssociatedRP(): void {
    const bag = BagModel.ins();
    const heroes = ['HERO_DEL_BAKC', 'HERO_ADD_CHANGE', 'HERO_FRAME_BAKC', 'HERO_GRADE_CHANGE', 'HERO_LOCK_CHANGE', 'HERO_PROP_CHANGE'];
    this.associated(
      () => this.grewOld(),
      bag.postUpdateUpRareItem, this.postHeroRareChange,
      ...['BAG_ALL_INFO_BACK', 'BAG_INFO_CAHNGE'].map((event) => ({ model: bag, event })),
      ...heroes.map((event) => ({ model: HeroModel.ins(), event })),
    );
  }

  // Can a hero rise?

  get upRareCache(): HeroUpRareCache {
    if (this.areCountsOld) this.counts.cacheAllCnts();
    this.areCountsOld = false;
    return this.counts;
  }

  /** `withItems` also looks at the items besides break stones. */
  getNeedHeroWhetherUpRare(hero: HeroItemInfo, withItems = false): RareReadiness {
    const { needHeros, needItems, breakStoneNum } = this.getUpRareNeedCnf(hero);
    const stones = held(BREAK_STONE);
    if (withItems && needItems.some(([no, count]) => held(no) < count || stones < breakStoneNum)) return SHORT;
    const { MaxRare = 0 } = hero.config ?? {};
    const highest = call('ImmortalHelper.isImmShow') ? MaxRare : Math.min(MaxRare, LAST_MORTAL);
    if (hero.Rare >= highest) return { canUpRare: false, priority: Readiness.HIGHEST };
    const params = HeroUpRareHelper.checkUpRareLimit(hero);
    if (!params.validated) return { canUpRare: false, priority: Readiness.LIMITED, params };
    return this.checkNeedHeros(hero, needHeros, false, breakStoneNum, stones);
  }

  /** Are there enough heroes and cards for all places? */
  checkNeedHeros(
    hero: HeroItemInfo, needHeros: NonNullable<HeroUpRare['NeedHero']>, checkMax = true, stonesNeeded = 0, stones = 0,
  ): RareReadiness {
    if (stonesNeeded > stones) return SHORT;
    // The hero himself is no material.
    const taken: Record<number, number> = { [hero.Rare]: 1 };
    for (const [kind, rare, count] of needHeros) {
      const before = taken[rare] ?? 0;
      if (!this.getHeroWhetherUpRare2(hero, kind, rare, count, before, checkMax)) return SHORT;
      taken[rare] = before + count;
    }
    return READY;
  }

  /** The kind of the place where enough are left for it, else 0. */
  getHeroWhetherUpRare2(hero: HeroItemInfo, kind: number, rare: number, count: number, taken = 0, checkMax = true): number {
    if (checkMax && HeroModel.ins().getHeroIsMaxRare(hero)) return 0;
    const { upRareCache: cache } = this;
    const isCopy = kind === HERO_UP_RARE_TYPE1;
    const there = isCopy ? cache.getCntByHeroNo(rare, hero.HeroNo) : cache.getCntByCamp(rare, hero.config?.Camp ?? 0, kind);
    return there - taken >= count ? kind : 0;
  }

  /** Is everything chosen for the hero who is to rise? */
  upRareCheck(tell = false): boolean {
    const target = this.rareFirstSelectInfo;
    if (!target) return true;
    const isHighest = HeroModel.ins().getHeroIsMaxRare(target);
    const isShort = this.getUpRareNeedCnf(target).needHeros.some((_, place) => !this.upRareCheckNeedHadFull(place));
    if (tell && (isHighest || isShort)) Toast.popTip(isHighest ? Lang.HERO_RARE_MAX : Lang.HERO_RARE_ADD_METERIAL);
    return !isHighest && !isShort;
  }

  /** The same for those who rise many at a time: from rank 2, or from 3. */
  getHeroWhetherUpRare4Batch(hero: HeroItemInfo, isLow: boolean): number {
    const { needHeros: [need, ...others] } = this.getUpRareNeedCnf(hero);
    const isAt = hero.Rare === (isLow ? HERO_RARE2 : HERO_RARE3) && !HeroModel.ins().getHeroIsMaxRare(hero);
    return isAt && need && !others.length ? this.getHeroWhetherUpRare2(hero, ...need) : 0;
  }

  /** Who of a rank can rise at once, and how many they are. */
  getBatchHeroLists(isLow: boolean, rare: number): { canLen: number; list: BatchRaise[] } {
    const list = batchRaises(isLow, rare);
    return { canLen: list.length, list };
  }

  cacheWhetherUpRareHandle(): void {
    for (const hero of this.risers) this.cacheWhetherUpRareMap[hero.Id] = this.getNeedHeroWhetherUpRare(hero);
  }

  private get risers(): HeroItemInfo[] {
    return HeroModel.ins().heroes.filter(({ Rare }) => Rare !== HERO_RARE1);
  }

  // Cards

  getUpRareMaterialItems(rare?: number, camp?: number): HeroUpRareCostItem[] {
    return piecesOf(cardStacks(rare, camp));
  }

  canUseUpRareUniversalCard(itemNo: number, heroNo: number, rare: number, onlyNoble = true): boolean {
    return servesHero(itemNo, heroNo, rare, onlyNoble);
  }

  canUseUpRareUniversalCardCamp(itemNo: number, camp: number): boolean {
    return servesCamp(itemNo, camp);
  }

  getUpRareUniversalCardCnt(heroNo: number, rare: number): number {
    const stacks = universalStacks().filter(({ ItemNo }) => servesHero(ItemNo, heroNo, rare, true));
    return stacks.reduce((sum, { Amount }) => sum + Amount, 0);
  }

  getUpRareUniversalCard(heroNo = 0, rare = 0, camp = 0, onlyNoble = true): HeroUpRareCostItem[] {
    const suits = (no: number) => servesCamp(no, camp) && (!heroNo || servesHero(no, heroNo, rare, onlyNoble));
    return piecesOf(universalStacks().filter(({ ItemNo }) => suits(ItemNo)), true);
  }

  // Raises

  @post
  postHeroRareChange(data: Partial<hero.S2c_UpRare>, isBatch = false): RareChange {
    const { heroList = [] } = data;
    if (isBatch) {
      this.setRareFirstSelectInfo(null);
      this.clearUpRareSelectDatasMap();
    }
    for (const { id, rare } of heroList) {
      const hero = HeroModel.ins().heroInfo[id];
      if (hero) hero.Rare = rare;
    }
    return { data, upRareHeroItemInfos: this.getUpRareNewHeroLists(heroList), isBatch };
  }

  /** A raise was refused: heroes may not be what they seemed. */
  @post postRareRefused() {}

  getUpRareNewHeroLists(risen: readonly hero.RisenHero[]): PropItemInfo[] {
    const heroes = risen.flatMap(({ id }) => HeroModel.ins().heroInfo[id] ?? []);
    return heroes.map((hero) => Object.assign(PropItemInfo.createHero(hero), { Num: 1, isCanClick: true }));
  }

  /** The break stones that come back with heroes who leave. */
  getLayOffReward(ids: readonly number[]): PropItemInfo[] {
    let stones = 0;
    for (const { Rare, config } of ids.flatMap((id) => HeroModel.ins().heroInfo[id] ?? [])) {
      for (let rare = Rare; rare >= HERO_RARE1; rare = HeroUpRareHelper.getPreRare(rare)) {
        stones += HeroConfigsHelper.getUpRareCnf(rare, config?.Camp ?? 0)?.NeedBreakItemCnt ?? 0;
      }
    }
    const reward = stones ? PropItemInfo.createCfgItem(BREAK_STONE, stones) : undefined;
    return reward ? [reward] : [];
  }

  /** What a hero would be at another rank. */
  @post
  postGetNextScore(reply: hero.S2c_hero_nextgrade_score) {
    return reply;
  }

  // What the screens say to each other

  @post
  postSetHeroRareBagFilterHeros(heroes: readonly HeroItemInfo[]) {
    return (this.heroRareBagFilterHeros = heroes);
  }

  @post postPlayUprareEff() {}

  @post
  postGodTabChange(index: number) {
    return (this.selIdx = index);
  }

  // Lifting at one press: what each place holds, by the number of the place

  getCurPutInt(place: number): HeroItemInfo[] {
    return (this.HeroOneKeyCostHeroItemInfo[place] ??= []);
  }

  initHeroOneKeyCostHeroItemInfo(places: readonly { hashCode: number }[]): void {
    for (const { hashCode } of places) this.HeroOneKeyCostHeroItemInfo[hashCode] = [];
  }

  @post
  postTakeOf(place: number, tell = true) {
    this.HeroOneKeyCostHeroItemInfo[place] = [];
    return tell;
  }

  @post
  postChooseTargetHero(hero: HeroItemInfo) {
    return hero;
  }

  @post
  postCheckCanPutIn<T>(place: T) {
    return place;
  }

  @post
  postOneKeyRare<T>(value: T) {
    return value;
  }

  @post
  onPostGetOneKeyRareIds({ heroList }: Partial<hero.S2c_fast_uprare_sdata>) {
    if (heroList) this.HeroOneKeySacrificeIds = heroList;
  }

  // Red points

  /** By hero: are the heroes and stones there that he needs? Those of rank 1 are absent. */
  get rpMap4UpRare(): Readonly<Record<number, boolean>> {
    this.workOut();
    return this.canRise;
  }

  /** The same with all that it costs. */
  get rpHeroTabUpRare(): Readonly<Record<number, boolean>> {
    this.workOut();
    return this.canRiseNow;
  }

  /** Announced once a frame at most, after a burst of news. */
  @post
  postUpRareRP() {
    this.postUpRareEvChange();
    return this.rpMap4UpRare;
  }

  @post
  postUpRareEvChange() {
    this.evChangeFlag = !this.evChangeFlag;
    return { flag: this.evChangeFlag };
  }

  private grewOld() {
    this.areCountsOld = this.areDotsOld = true;
    frames.beforeDraw(this.postUpRareRP, this);
  }

  private workOut() {
    if (!this.areDotsOld) return;
    this.areDotsOld = false;
    this.canRise = {};
    this.canRiseNow = {};
    for (const hero of this.risers) {
      const canRise = this.getNeedHeroWhetherUpRare(hero).canUpRare;
      this.canRise[hero.Id] = canRise;
      this.canRiseNow[hero.Id] = canRise && this.getNeedHeroWhetherUpRare(hero, true).canUpRare && HeroModel.ins().judgeXkRed(hero);
    }
  }
}
