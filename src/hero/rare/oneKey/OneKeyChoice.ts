import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { HERO_LOCK_TYPE1 } from '../../../framework/util/constants';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { Toast } from '../../../ui/toast/Toast';
import { HeroModel } from '../../HeroModel';
import { HeroUpRareCostItem } from '../../../records/HeroUpRareCostItem';
import { heroOrder } from '../heroOrder';
import { HeroRareModel } from '../HeroRareModel';
import { HeroOneKeyRareItem } from './HeroOneKeyRareItem';
import type { HeroOneKeyLeftItemData } from './OneKeyPlace';

/** Everybody begins at that rank; cards of another one stand for those who go. */
export const FIRST_RANK = 4;
const CARD_RANK = 6;
/** The noblest heroes go only where the player agrees. */
export const NOBLE = 4;

type Place = HeroOneKeyLeftItemData;

export const isCard = (entry: HeroItemInfo): entry is HeroUpRareCostItem => HeroUpRareCostItem.isCostItem(entry, true);

/** Can he be lifted, or go for somebody else? */
export function isFree({ Rare, HeroNo, BingNormalSId, BingTheVoidSId }: HeroItemInfo): boolean {
  return Rare === FIRST_RANK && !BingNormalSId && !BingTheVoidSId && !HeroModel.ins().judgeIsXk(HeroNo);
}

/** Who can be lifted to a rank at one press: each kind of hero once, as his best copy. */
export function liftable(goal: number): HeroItemInfo[] {
  const best = new Map<number, HeroItemInfo>();
  for (const hero of HeroModel.ins().heroes) {
    const known = best.get(hero.HeroNo);
    if (isFree(hero) && hero.config!.MaxRare >= goal && !(known && known.Grade >= hero.Grade)) best.set(hero.HeroNo, hero);
  }
  return [...best.values()].sort(heroOrder);
}

/** Who is lifted at one press, and who fits which of the places for those who go. */
export class OneKeyChoice {
  target: HeroItemInfo | null = null;
  places: readonly Place[] = [];
  /** All who could go. */
  list: readonly HeroItemInfo[] = [];
  private readonly model = HeroRareModel.ins();

  /** What it takes to lift a hero to a rank; the ids are those of the parts that show the places. */
  begin(target: HeroItemInfo, rare: number, ids: readonly number[]): void {
    const { SelfCount, SameGroup, Others } = Conf.HeroFastUpRare[rare]!;
    const counts = [SelfCount, ...SameGroup, Others];
    const last = counts.length - 1;
    this.target = target;
    this.places = counts.map((needCnt, i) => {
      const kind = { isTarget: i === 0, isSameName: i > 0 && i < last, isOther: i === last };
      return { itemHashCode: ids[i]!, needCnt, Rare: FIRST_RANK, target, ...kind };
    });
    for (const { itemHashCode } of this.places) this.model.postTakeOf(itemHashCode, false);
    this.initListData();
  }

  end(): void {
    this.target = null;
    this.places = this.list = [];
  }

  initListData(): void {
    const camp = this.target?.config?.Camp ?? 0;
    const heroes = HeroModel.ins().heroes.filter((one) => isFree(one) && one.config?.Camp === camp);
    this.list = [...heroes, ...this.model.getUpRareMaterialItems(CARD_RANK, camp)].sort(this.sortHeros);
  }

  // What the places hold

  held({ itemHashCode }: Place): HeroItemInfo[] {
    return this.model.getCurPutInt(itemHashCode);
  }

  missing(place: Place): number {
    return place.needCnt - this.held(place).length;
  }

  isFull(place: Place): boolean {
    return this.missing(place) <= 0;
  }

  get isReady(): boolean {
    return this.places.length > 0 && this.places.every((place) => this.isFull(place));
  }

  /** The place that holds an entry. */
  placeOf(entry: HeroItemInfo): Place | undefined {
    const id = HeroOneKeyRareItem.isSelected(entry);
    return this.places.find(({ itemHashCode }) => itemHashCode === id);
  }

  // Who fits where

  /** The place that an entry would go to; `tell` says so where it is locked. */
  canPutinWhich(entry: HeroItemInfo, tell = false): Place | undefined {
    const [own] = this.places, last = this.places.at(-1);
    if (!own || !last || HeroOneKeyRareItem.isSelected(entry)) return undefined;
    const room = this.isFull(last) ? undefined : last;
    if (isCard(entry)) return room;
    if (this.isLock(entry, tell)) return undefined;
    if (this.isCopy(entry) && !this.isFull(own)) return own;
    const isBorn = entry.config?.Rare === FIRST_RANK;
    return (isBorn && this.getSameNameItems().find((place) => this.whetherCanPutinOther(place, entry))) || room;
  }

  /** A locked copy may still be the one who rises: only the first of his place can be. */
  isLock(entry: HeroItemInfo, tell = false): boolean {
    const mayRise = this.isCopy(entry) && !this.held(this.places[0]!).length;
    const isLocked = entry.LockType === HERO_LOCK_TYPE1 && !mayRise;
    if (isLocked && tell) Toast.popTip(Lang.HERO_ONEKEY_RARE_TIP10);
    return isLocked;
  }

  /** The places for others of one kind, in the order that they are filled in. */
  getSameNameItems(): Place[] {
    const isBegun = (place: Place) => this.held(place).length > 0;
    return this.places.filter(({ isSameName }) => isSameName).sort((a, b) =>
      Number(this.isFull(a)) - Number(this.isFull(b)) || Number(isBegun(b)) - Number(isBegun(a)) ||
      (isBegun(a) ? this.missing(a) - this.missing(b) : b.needCnt - a.needCnt),
    );
  }

  /** Is he of the kind that a place has begun with, and are there enough of them to fill it? */
  whetherCanPutinOther(place: Place, { HeroNo }: HeroItemInfo): boolean {
    const [first] = this.held(place);
    const missing = this.missing(place);
    return missing > 0 && (!first || first.HeroNo === HeroNo) && this.getNoSelectedHeroCnt(HeroNo) >= missing;
  }

  /** How many of a kind can still go. */
  getNoSelectedHeroCnt(heroNo: number): number {
    return this.list.filter((one) => one.HeroNo === heroNo && !this.isLock(one) && !HeroOneKeyRareItem.isSelected(one)).length;
  }

  private isCopy({ HeroNo }: HeroItemInfo): boolean {
    return HeroNo === this.target?.HeroNo;
  }

  // Filling by itself

  /** Fills the places, or only that of the copies; answers how many went in. */
  autoPut(onlyCopies = false): number {
    const count = this.putCopies();
    if (onlyCopies) return count;
    const last = this.places.filter(({ isOther }) => isOther);
    return [...this.getSameNameItems(), ...last].reduce((sum, place) => sum + this.fill(place), count);
  }

  private putCopies(): number {
    const [own] = this.places;
    const copies = this.list.filter((entry) => this.canPutinWhich(entry) === own);
    copies.sort((a, b) => b.LockType - a.LockType || a.Grade - b.Grade);
    return this.take(own!, copies, (copy) => !this.isLock(copy));
  }

  private fill(place: Place): number {
    return this.take(place, this.list, (entry) => this.canShanyao(entry) && this.canPutinWhich(entry) === place);
  }

  private take(place: Place, entries: readonly HeroItemInfo[], suits: (entry: HeroItemInfo) => boolean): number {
    const held = this.held(place);
    const before = held.length;
    for (const entry of entries) if (!this.isFull(place) && suits(entry)) held.push(entry);
    return held.length - before;
  }

  /** May it go without being tapped? */
  canShanyao(entry: HeroItemInfo): boolean {
    if (isCard(entry) || entry.config?.Rarity !== NOBLE) return true;
    return Conf.HeroCfgData.OneKeySacrificeNos.includes(entry.HeroNo) && this.isSacrifice(entry);
  }

  private isSacrifice({ HeroNo }: HeroItemInfo): boolean {
    return this.model.HeroOneKeySacrificeIds.includes(HeroNo);
  }

  /** What the player misses least comes first. */
  readonly sortHeros = (a: HeroItemInfo, b: HeroItemInfo): number => this.getHeroSort(a) - this.getHeroSort(b) || a.HeroNo - b.HeroNo;

  getHeroSort(entry: HeroItemInfo): number {
    if (isCard(entry)) return 1;
    const { HeroNo, Grade, config } = entry;
    if (config?.Rare !== FIRST_RANK) return 1000 + Grade;
    if (config.Rarity === NOBLE - 1) return 2000 + Grade;
    if (config.Rarity !== NOBLE) return 1;
    if (!Conf.HeroCfgData.OneKeySacrificeNos.includes(HeroNo)) return 3000 + Grade;
    return this.isSacrifice(entry) ? 4000 + Grade : 1;
  }

  // The raise

  /** Who rises, and who goes for him. A locked copy is never eaten: he is the one who rises. */
  get raise() {
    const [own, ...others] = this.places.map((place) => this.held(place));
    const [hero, ...copies] = own!.toSorted((a, b) => a.LockType - b.LockType || a.Grade - b.Grade);
    return { hero: hero!, copies, groups: others.slice(0, -1), rest: others.at(-1)! };
  }
}
