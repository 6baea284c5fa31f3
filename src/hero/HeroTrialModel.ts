import type { herotrial } from '../../build/types/messages';
import { Conf } from '../framework/config/Conf';
import { BaseModel } from '../framework/event/BaseModel';
import { post } from '../framework/event/marks';
import { ActivateModel } from '../gate/ActivateModel';
import { HeroItemInfo } from '../records/HeroItemInfo';
import { GameSceneModel } from '../role/GameSceneModel';
import { TrialHeroItemInfo } from './collection/trial/TrialHeroItemInfo';

/** With less time left, in seconds, nobody enters a line-up any more. */
const LEAST_LEFT = 1;

/** The heroes that the player may try for a while. */
export class HeroTrialModel extends BaseModel {
  /** What the server says of the trial that runs. */
  actInfo: Partial<herotrial.S2c_trial> | null = null;
  /** The window has not been thought of yet since the client began. */
  isFirstLogin = true;
  /** Is the player in the city, where the window may open? */
  isLoginViewOpend = false;
  private heroes: TrialHeroItemInfo[] = [];

  @post
  postUpdateInfo(info: Partial<herotrial.S2c_trial>): void {
    this.actInfo = info;
    this.heroes = (info.heros ?? []).map(({ hero, etime }) => this.appendTrialInfo(new TrialHeroItemInfo().fill(hero), etime));
    ActivateModel.ins().updateIcon();
  }

  @post
  postGetHero(): void {}

  isInited(): boolean {
    return !!this.actInfo;
  }

  /** The milliseconds until the end of the trial: 0 before it begins, less when it is over. */
  getEndTimeCdMs(): number {
    const { stime = 0, etime = 0 } = this.actInfo ?? {}, { serverTime } = GameSceneModel.ins();
    return !this.actInfo || serverTime < stime ? 0 : (etime - serverTime) * 1000;
  }

  /** Has the player not chosen yet? */
  canGetTrailHero(): boolean {
    return !!this.actInfo && !this.actInfo.choice;
  }

  isOpen(): boolean {
    return this.canGetTrailHero() && this.getEndTimeCdMs() > 0;
  }

  /** Those who have time left; only the ones that the trial is about, unless `all`. */
  getHeros(all = true): TrialHeroItemInfo[] {
    const { serverTime } = GameSceneModel.ins(), { HeroNos } = Conf.HeroTrialCnf;
    const there = this.heroes.filter(({ trialEndTime = 0 }) => trialEndTime - serverTime > LEAST_LEFT);
    return all ? there : there.filter(({ HeroNo }) => HeroNos.includes(HeroNo));
  }

  /** Those of a camp, a career and a rarity; 0 stands for any. */
  getHeroItemInfos(camp = 0, career = 0, rarity = 0, all = true): TrialHeroItemInfo[] {
    return HeroItemInfo.filterInfos(this.getHeros(all), camp, career, rarity);
  }

  /** Has the player no time left with that hero? */
  isExpire(id: number): boolean {
    return !this.getHeros().some(({ Id }) => Id === id);
  }

  /** Marks the record of a hero whom the player tries until then. */
  appendTrialInfo<T extends HeroItemInfo>(hero: T, trialEndTime?: number): T {
    return Object.assign(hero, { isTrial: true, isMercenary: 0, trialEndTime });
  }
}
