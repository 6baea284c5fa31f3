import { BaseController } from '../../framework/event/BaseController';
import { viewHooks } from '../../framework/view/viewHooks';
import type { RewardEntry } from '../../records/RewardHelp';
import { RewardModel } from './RewardModel';

const IN_WINDOW = 1;

/** Hears what the server gives the player to see. */
export class RewardCtrl extends BaseController<RewardModel> {
  /** What came while the player was still on the way into the game: no window outlasts that. */
  private early: RewardEntry[] = [];

  constructor() {
    super(RewardModel.ins());
    this.listen(24, ({ rinfo = [], show_type }) => {
      if (viewHooks.mainScreen) this.model.showRewardInfo(rinfo, show_type);
      else this.early.push(...rinfo);
    });
  }

  /** The player stands in the city. */
  showEarly(): void {
    this.model.showRewardInfo(this.early.splice(0), IN_WINDOW);
  }
}
