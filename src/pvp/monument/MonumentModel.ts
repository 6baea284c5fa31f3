import type { role } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { MonumentHelper } from './MonumentHelper';

/** The hall of rankings: who leads each one, the one that is looked at, and its rewards. */
export class MonumentModel extends BaseModel {
  /** The leaders, by the page of the hall. */
  mainRankObj: Record<number, role.MonumentRank[]> = {};
  currRankType = 1;
  currShowRankId = 0;
  rankList: role.MonumentRank[] = [];
  myRankInfo: role.MonumentRank | null = null;
  /** What counts for the rewards of a ranking, and those that were taken. */
  rewards: Partial<role.S2c_Triumphal_Monument_Reward_UI> = {};

  setLeaders(leaders: readonly role.MonumentRank[]): void {
    const typeOf = ({ RankId }: role.MonumentRank) => MonumentHelper.getMonumentCnfById(RankId)?.type ?? 0;
    this.mainRankObj = {};
    for (const leader of leaders) (this.mainRankObj[typeOf(leader)] ??= []).push(leader);
    this.dispatch('REFRESH_MAIN_VIEW');
  }

  /** Another one may have been chosen meanwhile. */
  setRanks({ rank_id, ranks = [], own }: role.S2c_Triumphal_Monument_Rank_UI): void {
    if (rank_id !== this.currShowRankId) return;
    this.rankList = ranks;
    this.myRankInfo = own;
    this.dispatch('REFRESH_RANK_VIEW');
  }

  setRewards(rewards: role.S2c_Triumphal_Monument_Reward_UI): void {
    this.rewards = rewards;
    this.dispatch('REFRESH_REWARD_VIEW');
  }
}
