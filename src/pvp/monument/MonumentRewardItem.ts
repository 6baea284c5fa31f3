/*
 * Turns a milestone into what GoalRow shows: words, progress, rewards, and whether it is reached
 * or taken. A claim only sends the request; the answer goes into MonumentModel, whose event makes
 * MonumentRewardView build new milestones.
 */
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { CampaignHelper } from '../../pve/campaign/CampaignHelper';
import { PropType } from '../../records/PropType';
import { type Goal, GoalRow } from '../../ui/reward/GoalRow';
import { MonumentRank } from './MonumentConst';
import { MonumentCtrl } from './MonumentCtrl';

/** Something to reach in a ranking. */
export interface Milestone {
  readonly rankId: number;
  /**
   * Counted from 1 in the order of the table; a claim is sent with it.
   */
  readonly no: number;
  readonly words: string;
  /**
   * The id of a level in the campaign, an amount elsewhere; the same holds for score.
   */
  readonly goal: number;
  readonly score: number;
  readonly rewId: number;
  readonly isTaken: boolean;
}

/** A row of the rewards of a ranking. */
export class MonumentRewardItem extends GoalRow<Milestone> {
  /**
   * Progress stops at the goal: a score of 700 for a goal of 500 is shown as 500 of 500. The
   * campaign shows none, as its values are names of levels.
   */
  protected override goal(): Goal {
    const { rankId, words, goal, score, rewId, isTaken } = this.data, isLevel = rankId === MonumentRank.CAMPAIGN;
    const say = (value: number) => (isLevel ? (CampaignHelper.getLevelCnf(value)?.PassName ?? '0') : CommonUtils.transNum(value));
    return {
      text: StringUtils.format(words, say(goal)), progress: isLevel ? '' : `${say(Math.min(score, goal))}/${say(goal)}`,
      rewards: PropType.getRewardList(rewId), isReached: score >= goal, isTaken,
    };
  }

  protected override claim(): void {
    MonumentCtrl.ins().takeReward(this.data.rankId, this.data.no);
  }
}
