import type { hero } from '../../build/types/messages';
import { Conf } from '../framework/config/Conf';
import { BaseModel } from '../framework/event/BaseModel';
import { HeroItemInfo } from '../ui/records/HeroItemInfo';
import { HeroPlayBackRinfo } from '../ui/records/HeroPlayBackRinfo';
import { HeroPlayBackShowRewardData } from '../ui/records/HeroPlayBackShowRewardData';
import type { PropItemInfo } from '../ui/records/PropItemInfo';

/** Void heroes fight for the camp of the hero that they are bound to, linked ones for one that they choose. */
const VOID = 8;
const LINKED = 9;

/** The heroes that the player owns. */
export class HeroModel extends BaseModel {
  /** By their ids. */
  readonly heroInfo: Record<number, HeroItemInfo> = {};
  /** Those that the full list has brought until now. */
  private listed = new Set<number>();

  /** Takes a part of the full list. */
  setHeroInfo(heroes: readonly hero.HeroInfo[]): void {
    for (const info of heroes) {
      this.addHero(info);
      this.listed.add(info.Id);
    }
  }

  addHero(info: hero.HeroInfo): void {
    this.heroInfo[info.Id] = HeroItemInfo.trans2Struct(info, this.heroInfo[info.Id]);
  }

  delHero(id: number): void {
    delete this.heroInfo[id];
  }

  /** The full list is over: who was not in it is gone. */
  refreshHeroInfo(): void {
    for (const id of Object.keys(this.heroInfo).map(Number)) if (!this.listed.has(id)) delete this.heroInfo[id];
    this.listed = new Set();
  }

  /** The camp that a hero counts for. */
  judgeCamp({ HeroNo, BingNormalSId, LinkCamp }: HeroItemInfo): number {
    const camp = Conf.HeroData[HeroNo]?.Camp ?? 0;
    if (camp === VOID && BingNormalSId) return this.getCampById(BingNormalSId);
    return camp === LINKED ? (LinkCamp ?? 0) : camp;
  }

  getCampById(id: number): number {
    return Conf.HeroData[this.heroInfo[id]?.HeroNo ?? 0]?.Camp ?? 0;
  }

  /** What giving heroes back would bring, as the reward windows take it. */
  buildShowRewardData(rewards: PropItemInfo[], showType = 1): HeroPlayBackShowRewardData {
    const data = new HeroPlayBackShowRewardData();
    data.rinfo = rewards.map(
      ({ PropType, ItemNo, Num = 0, Rare, FashionNo }) => new HeroPlayBackRinfo(PropType, ItemNo, Num, Rare, FashionNo),
    );
    data.show_type = showType;
    return data;
  }
}
