import type { skypeak } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';

/** The contest on the peak of the sky: the player's match, the one that he guesses on, and the whole field. */
export class SkyPeakModel extends BaseModel {
  gameInfo: skypeak.S2c_peak_game | undefined;
  guessInfo: skypeak.S2c_peak_guess | undefined;
  riseAry: readonly skypeak.Group[] = [];

  @post
  postUpdateGame(info: skypeak.S2c_peak_game) {
    this.gameInfo = info;
    return info;
  }

  @post
  postUpdateGuess(info: skypeak.S2c_peak_guess) {
    this.guessInfo = info;
    return info;
  }

  /** Nobody can guess any more: the match begins. */
  @post
  postGuessEnd() {
    return this.guessInfo;
  }

  @post
  postUpdateGuessVote({ vote, ...votes }: skypeak.S2c_peak_vote) {
    const { guessInfo } = this;
    if (!guessInfo?.match) return false;
    Object.assign(guessInfo, votes);
    if (vote) guessInfo.match.vote = vote;
    return votes;
  }

  @post
  postStartGuessFight<F extends { fids?: readonly string[] }>(fight: F) {
    return fight;
  }

  @post
  postUpdateRise(rise: skypeak.S2c_peak_rise) {
    this.riseAry = rise.groups ?? [];
    return rise;
  }

  @post
  postUpdateRank(ranks: Partial<skypeak.S2c_peak_rank>) {
    return ranks;
  }

  @post
  postRecords({ records = [] }: Partial<skypeak.S2c_peak_records>) {
    return records;
  }

  @post
  postReward(reward: skypeak.S2c_peak_reward) {
    return reward;
  }
}
