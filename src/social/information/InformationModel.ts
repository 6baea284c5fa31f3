import type { hero, role } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { feature } from '../../framework/event/features';
import { post } from '../../framework/event/marks';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { OtherHero } from './OtherHero';

export type PlayerInfo = role.S2c_Interface_Info;

/** What is known of other players, and how their progress reads. Raises "ROLE_INFO_MAIN_UI_BACK" with what comes of one. */
export class InformationModel extends BaseModel {
  /** Where the last one was asked for from. */
  fightType = 1;
  mainUiInfo: PlayerInfo | null = null;
  /** The heroes of another player that are looked at, and the one in front. */
  currentAllHeroInfo: readonly HeroItemInfo[] = [];
  selectedIndex = 0;

  get currentHeroInfo(): HeroItemInfo | undefined {
    return this.currentAllHeroInfo[this.selectedIndex];
  }

  setMainUiInfo(info: PlayerInfo): void {
    this.mainUiInfo = info;
    this.dispatch('ROLE_INFO_MAIN_UI_BACK', info);
  }

  /** The heroes of somebody, the strongest first. */
  sortHeros<T extends Partial<hero.HeroInfo>>(heroes: readonly T[] = []): T[] {
    return [...heroes].sort((a, b) => (b.Score ?? 0) - (a.Score ?? 0));
  }

  initHeroData(heroes: readonly hero.HeroInfo[] = []): void {
    Object.assign(this, { currentAllHeroInfo: this.sortHeros(heroes).map((one) => this.setHeroAttr(one)), selectedIndex: 0 });
  }

  setCurrentHeroInfo({ Heros }: { Heros: readonly HeroItemInfo[] }, selectedIndex = 0): void {
    Object.assign(this, { currentAllHeroInfo: Heros, selectedIndex });
  }

  /** A contest has asked for one of its players, with two values of its own. */
  @post
  informationByChampionSuc(info: PlayerInfo, first?: unknown, second?: unknown) {
    return { info, first, second };
  }

  /** The record of somebody else's hero with his attributes, from what the server tells of him. */
  setHeroAttr(info: Partial<hero.HeroInfo> | HeroItemInfo): OtherHero {
    if (info instanceof OtherHero) return info;
    return info instanceof HeroItemInfo ? Object.assign(new OtherHero(), info) : new OtherHero().fill(info);
  }

  /** "云海启程 1-5"; empty for a level that there is not. */
  getCampaignData(levelId: number): string {
    const campaign = feature('CampaignHelper'), level = campaign?.getLevelCnf(levelId);
    return level ? `${campaign!.getChapterCnfByLevelId(levelId)!.ChapterName} ${level.PassName}` : '';
  }
}
