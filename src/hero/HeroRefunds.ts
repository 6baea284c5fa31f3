import { BagModel } from '../bag/BagModel';
import { Conf } from '../framework/config/Conf';
import { feature } from '../framework/event/features';
import { CommonUtils } from '../framework/util/CommonUtils';
import { HERO_LOCK_TYPE1, HeroCamp } from '../framework/util/constants';
import { HeroItemInfo } from '../records/HeroItemInfo';
import { PropItemInfo } from '../records/PropItemInfo';
import { PropType } from '../records/PropType';
import { BREAK_STONE } from '../records/itemKinds';
import { HeroBook } from './HeroBook';

/** So many of each camp stay when heroes are given back by themselves. */
const KEPT = 5;
/** Up to that rank nobody can be set back. */
const FIRST_RANK = 4;

const campOf = ({ config }: HeroItemInfo) => config?.Camp ?? 0;
const isHero = ({ PropType: kind }: PropItemInfo) => kind === 'hero';
const isItem = ({ PropType: kind }: PropItemInfo) => kind === 'item';
const rareOf = ({ Rare = 0 }: PropItemInfo) => Rare;
const byNo = (a: PropItemInfo, b: PropItemInfo) => a.ItemNo - b.ItemNo;

/** Which heroes can be given back, set back or reset, and what that brings. */
export class HeroRefunds extends HeroBook {
  // Who

  /** The weakest first; those who are locked or fight come last. */
  readonly sortPlayBackData = (a: HeroItemInfo, b: HeroItemInfo): number =>
    b.LockType - a.LockType || (a.IsWar || 0) - (b.IsWar || 0) || a.Rare - b.Rare || (a.Score || 0) - (b.Score || 0) ||
    a.Grade - b.Grade || campOf(a) - campOf(b) || a.HeroNo - b.HeroNo;

  /** Copies, which a window may mark. */
  getNewHeroInfo(heroes: readonly HeroItemInfo[] = []): HeroItemInfo[] {
    return heroes.map((hero) => CommonUtils.deepCopy(hero, HeroItemInfo));
  }

  filterCanLayOffHero(heroes: Readonly<Record<number, HeroItemInfo>>): HeroItemInfo[] {
    const isFree = ({ Rare, BingNormalSId, BingTheVoidSId }: HeroItemInfo) =>
      !!Conf.HeroDisband[Rare] && !BingNormalSId && !BingTheVoidSId;
    return this.candidates(heroes, isFree);
  }

  filterGoBackHero(heroes: Readonly<Record<number, HeroItemInfo>>): HeroItemInfo[] {
    return this.candidates(heroes, (hero) => {
      const isYoungVoid = campOf(hero) === HeroCamp.VOID && hero.Rare <= this.rare14;
      return !!Conf.HeroBack[hero.Rare] && hero.Rare > FIRST_RANK && !isYoungVoid;
    });
  }

  filterCanResetHero(heroes: Readonly<Record<number, HeroItemInfo>>): HeroItemInfo[] {
    return this.candidates(heroes, ({ BackupGrade, Grade }) => (BackupGrade || Grade) > 1);
  }

  private candidates(heroes: Readonly<Record<number, HeroItemInfo>>, suits: (hero: HeroItemInfo) => boolean): HeroItemInfo[] {
    return this.getNewHeroInfo(Object.values(heroes).filter(suits)).sort(this.sortPlayBackData);
  }

  /** Who goes by himself: of each camp all but the strongest. */
  getAutoLayOffHero(): number[] {
    const isLow = ({ Rare, LockType, IsWar }: HeroItemInfo) =>
      Rare <= Conf.HeroCfgData.DisbandLimitRare && LockType !== HERO_LOCK_TYPE1 && IsWar !== 1;
    const camps: Record<number, number[]> = {};
    for (const hero of this.filterCanLayOffHero(this.heroInfo).filter(isLow)) (camps[campOf(hero)] ??= []).push(hero.Id);
    return Object.values(camps).flatMap((ids) => ids.slice(0, -KEPT));
  }

  // What it brings

  layoffRew(ids: readonly number[]): PropItemInfo[] {
    const grown = this.combinRewArr(this.layOffCfgRew(ids), this.layoffBreakRew(ids));
    return [...this.layOffEquip(ids), ...this.combinRewArr(grown, feature('HeroRareModel')?.getLayOffReward(ids) ?? [])];
  }

  /** For who they are. */
  layOffCfgRew(ids: readonly number[]): PropItemInfo[] {
    return this.known(ids).flatMap(({ Rare }) => PropType.getRewardList(Conf.HeroDisband[Rare]?.GiveRewardNo ?? 0));
  }

  /** What their own levels have cost. */
  layoffBreakRew(ids: readonly number[]): PropItemInfo[] {
    let [cash, exp, stones] = [0, 0, 0];
    for (const { Grade, BackupGrade } of this.known(ids)) {
      for (let grade = (BackupGrade || Grade) - 1; grade >= 0; grade--) {
        const { NeedCash = 0, NeedHeroExp = 0, NeedBreakItemCnt = 0 } = Conf.HeroGrade[grade] ?? {};
        cash += NeedCash;
        exp += NeedHeroExp;
        stones += NeedBreakItemCnt;
      }
    }
    const sums = [['cash', 'cash', cash], ['heroexp', 'heroexp', exp], [BREAK_STONE, 'item', stones]] as const;
    return sums.filter(([, , count]) => count).map(([no, kind, count]) => this.buildPropItemInfo(no, kind, count, true));
  }

  /** All that they wear comes off. */
  layOffEquip(ids: readonly number[]): PropItemInfo[] {
    const worn = ids.flatMap((id) => BagModel.ins().getEquipArrByHeroId(id));
    const entries = worn.flatMap(({ ItemNo, Streng }) => {
      const entry = PropItemInfo.createCfgItem(ItemNo, 1);
      return entry ? [Object.assign(entry, { Streng })] : [];
    });
    return entries.sort(byNo);
  }

  /** Heroes first, then the rarest; what a hero wore stands between. */
  sortGoBackRew(rewards: readonly PropItemInfo[], equipment: readonly PropItemInfo[]): PropItemInfo[] {
    const sorted = rewards.toSorted((a, b) => rareOf(b) - rareOf(a));
    const heroes = sorted.filter(isHero);
    for (const hero of heroes) if (hero.extend) Object.assign(hero, { isCanClick: false }, lookOf(hero.extend));
    return [...heroes, ...equipment, ...sorted.filter((one) => !isHero(one))];
  }

  /** He himself as he was at first, what he wears, and what his levels have cost. */
  getResetCfgReward({ Id, HeroNo, Rare, FashionNo }: HeroItemInfo): PropItemInfo[] {
    const hero = this.buildPropItemInfo(HeroNo, 'hero', 1, false, Rare, FashionNo || 0);
    return [hero, ...this.layOffEquip([Id]), ...this.layoffBreakRew([Id])];
  }

  buildPropItemInfo(no: number | string, kind: string, count: number, isCanClick = false, rare?: number, fashionNo = 0): PropItemInfo {
    const look = kind === 'hero' ? { FashionNo: fashionNo } : {};
    return Object.assign(new PropItemInfo(), { ItemNo: no, PropType: kind, Num: count, isCanClick, ...(rare && { Rare: rare }), ...look });
  }

  /** Both as one list: each hero by himself, moneys, then items in the order of their numbers. */
  combinRewArr(first: readonly PropItemInfo[], second: readonly PropItemInfo[]): PropItemInfo[] {
    const [a, b] = [this.filterRewardArr(first), this.filterRewardArr(second)];
    const all = [...a.heroes, ...b.heroes, ...this.filterRewardArr([...a.others, ...b.others]).others];
    return [...all.filter((one) => !isItem(one)), ...all.filter(isItem).sort(byNo)];
  }

  /** The heroes apart, and the other things each once. */
  filterRewardArr(rewards: readonly PropItemInfo[]): { heroes: PropItemInfo[]; others: PropItemInfo[] } {
    const others: PropItemInfo[] = [];
    for (const reward of rewards.filter((one) => !isHero(one)).reverse()) {
      const same = others.find(({ ItemNo }) => ItemNo === reward.ItemNo);
      if (same) same.Num = (same.Num ?? 0) + (reward.Num ?? 0);
      else others.unshift(Object.assign(new PropItemInfo(), reward));
    }
    return { heroes: rewards.filter(isHero), others };
  }

  private known(ids: readonly number[]): HeroItemInfo[] {
    return ids.flatMap((id) => this.heroInfo[id] ?? []);
  }
}

/** The fashion that a reward names; nothing where its text cannot be read. */
function lookOf(text: string): { FashionNo?: number } {
  try {
    const { fashionNo } = JSON.parse(text) as { fashionNo?: number };
    return fashionNo ? { FashionNo: fashionNo } : {};
  } catch {
    return {};
  }
}
