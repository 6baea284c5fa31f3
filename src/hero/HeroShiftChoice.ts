import { Conf } from '../framework/config/Conf';
import { feature } from '../framework/event/features';
import { post } from '../framework/event/marks';
import { Vopen } from '../framework/view/ViewMgr';
import type { HeroItemInfo } from '../records/HeroItemInfo';
import { HeroRefunds } from './HeroRefunds';
import type { HeroUpRareCostItem } from '../records/HeroUpRareCostItem';
import { askUniversalCard } from './rare/askUniversalCard';

/** A hero of the player, or a card that stands for one. */
type Entry = HeroItemInfo | HeroUpRareCostItem;

const keyOf = ({ HeroNo, Rare }: Entry) => `${HeroNo}_${Rare}`;
const cardOf = (entry: Entry): number => ('universalCardId' in entry && entry.universalCardId ? entry.itemNo : 0);

/** What the player has chosen for a hero that takes over the star rank of another. */
export class HeroShiftChoice extends HeroRefunds {
  /** By hero number and rank, like "1001_9". */
  sellectHeroArr: Record<string, Entry[]> | null = null;
  maxLeng = 0;

  setmaxLeng(count: number): void {
    this.maxLeng = count;
  }

  /** Chooses an entry, or gives it back. */
  onSelectDataHandle(entry: Entry): void {
    const key = keyOf(entry);
    const at = this.getIndexInSelectDatasMap(entry);
    if (at < 0) {
      this.setSellHeroArr([entry], key);
      this.postChangeSelectHero();
    } else {
      this.chosen[key]!.splice(at, 1);
      this.postDelSelectHero();
    }
  }

  getIndexInSelectDatasMap(entry: Entry): number {
    return this.chosen[keyOf(entry)]?.findIndex(({ Id }) => Id === entry.Id) ?? -1;
  }

  /** How many of those that are chosen serve a hero at a rank. */
  getHeroNoNum(heroNo: number, rare: number): number {
    const cards = feature('HeroRareModel');
    return (this.chosen[`${heroNo}_${rare}`] ?? []).filter((entry) => {
      const card = cardOf(entry);
      return card ? cards?.canUseUpRareUniversalCard(card, heroNo, rare) : entry.HeroNo === heroNo && entry.Rare === rare;
    }).length;
  }

  setSellHeroArr(entries: readonly Entry[], key: string): void {
    this.chosen[key] = [...(this.chosen[key] ?? []), ...entries];
  }

  @post
  postresertSelectData(entries: readonly Entry[], key: string) {
    this.chosen[key] = [...entries];
  }

  /** Asks about a universal card, and about a hero who is too good to go. */
  sellShiftImmortalEatConfirm(entry: Entry, go: () => void): void {
    const card = cardOf(entry);
    if (this.getIndexInSelectDatasMap(entry) >= 0) go();
    else if (card) askUniversalCard(card, go);
    else if (Conf.HeroCfgData.EatHeroAry.includes(entry.HeroNo)) Vopen('HeroRareEatView', go, entry.HeroNo);
    else go();
  }

  @post postChangeSelectHero() {}

  @post postDelSelectHero() {}

  @post
  postSellShiftImmortalHero<T>(value: T) {
    return value;
  }

  private get chosen(): Record<string, Entry[]> {
    return (this.sellectHeroArr ??= {});
  }
}
