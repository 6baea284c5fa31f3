import type { dreamland } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';

/** So many are named beside the boss. */
const BEST = 3;

/** The dreamland, a boss for each who dares, within an event: what its windows show. */
export class DreamLandModel extends BaseModel {
  /** The event, and the tab in it; at first those that developers open. */
  curIndexInfo = { themeact_no: 1, tab_no: 1 };
  uiInfo: dreamland.S2c_boss_ui | undefined;
  /** How the player stands with the boss who is shown. */
  getEnterInfo: dreamland.S2c_boss_enter | undefined;
  rewardpreview: Partial<dreamland.S2c_rank_rewards> | undefined;

  get getBossInfos(): readonly dreamland.Boss[] {
    return this.uiInfo?.bosses ?? [];
  }

  getBossInfo(boss: number): dreamland.Boss | undefined {
    return this.getBossInfos.find(({ boss_no }) => boss_no === boss);
  }

  @post
  postUIInfo(info: dreamland.S2c_boss_ui): void {
    this.uiInfo = info;
  }

  @post
  postEnterInfo(info: dreamland.S2c_boss_enter): void {
    this.getEnterInfo = info;
  }

  @post
  postTotalRank(ranks: Partial<dreamland.S2c_boss_rank>): Partial<dreamland.S2c_boss_rank> {
    const { rinfo = [], sinfo } = ranks;
    if (this.uiInfo) this.uiInfo = { ...this.uiInfo, rinfo: rinfo.slice(0, BEST), ...(sinfo && { sinfo }) };
    return ranks;
  }

  @post
  postBossNowRank(ranks: Partial<dreamland.S2c_boss_rank>): Partial<dreamland.S2c_boss_rank> {
    return ranks;
  }

  @post
  postRankRewardPreview(rewards: Partial<dreamland.S2c_rank_rewards>): void {
    this.rewardpreview = rewards;
  }

  /** A reward for so many battles was taken. */
  @post
  postGetBattleReward({ rinfo = [] }: Partial<dreamland.S2c_take_reward>): void {
    if (this.getEnterInfo) this.getEnterInfo = { ...this.getEnterInfo, rinfo };
  }

  @post
  postBattleFinish(): void {}
}
