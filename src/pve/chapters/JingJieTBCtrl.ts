import { BaseController } from '../../framework/event/BaseController';
import { RewardModel } from '../../ui/reward/RewardModel';
import { JingJieTBModel } from './JingJieTBModel';

/** The star chapters: asks for sections and chapters, takes chests, and fights quickly. */
export class JingJieTBCtrl extends BaseController<JingJieTBModel> {
  private asked = 0;

  constructor() {
    super(JingJieTBModel.ins());
  }

  /** Chapter 0 is the last one that is open. With `isShown` it is looked at from now on, at that section. */
  sendSectionsUI(chapter = 0, isShown = true, section = 0): void {
    const question = isShown ? ++this.asked : 0;
    // The player may have gone on to another chapter meanwhile.
    this.send(1051, { chapter }, (body) => this.model.setSections(body, isShown && question === this.asked, section));
  }

  sendChaptersUI(): void {
    this.send(1054, {}, (body) => this.model.setChapters(body));
  }

  /** Takes the chest of that many stars. */
  sendTakeStarReward(chapter: number, stars: number): void {
    this.take({ chapter, stars }, true);
  }

  /** Takes all chests of a chapter that are ready; with `isShown` a window tells what was in them. */
  sendTakeStarRewardOneKey(chapter: number, isShown = true): void {
    this.take({ chapter }, isShown);
  }

  sendSweep(): void {
    this.send(1052, {}, ({ sweep, rinfo }) => {
      this.model.setSweep(sweep);
      RewardModel.ins().showRewardInfo(rinfo);
    });
  }

  private take(which: { chapter: number; stars?: number }, isShown: boolean) {
    this.send(1053, which, ({ chapter, taken = [], rinfo }) => {
      this.model.setTaken(chapter, taken);
      if (isShown) RewardModel.ins().showRewardInfo(rinfo);
    });
  }
}
