/*
 * Carries the contest's messages between server and model. Each request that has an answer passes
 * it to a post method of the model, and the views observe those methods, so no view handles a
 * reply itself. Two messages also arrive unasked: new vote counts, and the battles of a finished
 * match.
 */
import { BaseController } from '../../framework/event/BaseController';
import { SkyPeakHelper } from './SkyPeakHelper';
import { SkyPeakModel } from './SkyPeakModel';

const ONLY_ASKS = 0;

/** The contest on the peak of the sky. */
export class SkyPeakCtrl extends BaseController<SkyPeakModel> {
  constructor() {
    super(SkyPeakModel.ins());
    this.listen(4853, (votes) => this.model.postUpdateGuessVote(votes));
    this.listen(4857, ({ fids = [] }) => {
      // The message brings only battle ids. The match with the same first id, the player's own or
      // the one guessed on, supplies the sides and results; if neither fits, the replay is built
      // from the ids alone.
      const { gameInfo, guessInfo } = this.model, match = [gameInfo?.match, guessInfo?.match].find((one) => one?.fids?.[0] === fids[0]);
      this.model.postGuessEnd();
      this.model.postStartGuessFight(SkyPeakHelper.replayOf({ ...match, fids }));
    });
  }

  sendGetGameInfo(): void {
    this.send(4850, {}, (info) => this.model.postUpdateGame(info));
  }

  sendGetGuessInfo(): void {
    this.send(4851, {}, (info) => this.model.postUpdateGuess(info));
  }

  sendGuess(side: number): void {
    // The answer takes the same path as the pushed vote counts.
    this.send(4852, { side }, (votes) => this.model.postUpdateGuessVote(votes));
  }

  sendLeaveGuess(): void {
    this.send(4854, {});
  }

  sendGetRise(type: number): void {
    this.send(4855, { type }, (rise) => this.model.postUpdateRise(rise));
  }

  sendGetRankInfo(): void {
    this.send(4856, {}, (ranks) => this.model.postUpdateRank(ranks));
  }

  /** 1 the player's own matches, 2 his guesses. */
  sendGetRecords(type: number): void {
    this.send(4858, { type }, (records) => this.model.postRecords(records));
  }

  /** Takes what so many right guesses bring; without a number it only asks. */
  sendGuessReward(count = ONLY_ASKS): void {
    this.send(4859, { count }, (reward) => this.model.postReward(reward));
  }
}
