import { frames } from '../../engine';
import { BaseController } from '../../framework/event/BaseController';
import { viewHooks } from '../../framework/view/viewHooks';
import { Vmgr } from '../../framework/view/ViewMgr';
import type { RewardEntry } from '../../records/RewardHelp';
import { RewardModel } from './RewardModel';
import { IN_WINDOW } from './rewardShows';

/** Hears what the server gives the player to see. */
export class RewardCtrl extends BaseController<RewardModel> {
  /** For one window: it comes when the player stands in the game, and has seen the rewards before. */
  private waiting: RewardEntry[] = [];

  constructor() {
    super(RewardModel.ins());
    this.listen(24, ({ rinfo = [], show_type }) => {
      if (viewHooks.mainScreen && show_type !== IN_WINDOW) return this.model.showRewardInfo(rinfo, show_type);
      this.add(rinfo);
      frames.beforeDraw(this.showWaiting, this);
    });
    Vmgr.on('close', this.showWaiting, this);
  }

  override destroy(): void {
    super.destroy();
    Vmgr.offAll(this);
  }

  /** What comes for several reasons at once is shown as one sum. */
  private add(entries: readonly RewardEntry[]) {
    const before = [...this.waiting];
    for (const entry of entries) {
      const same = before.find((one) => isSame(one, entry));
      if (same) same.count += entry.count;
      else this.waiting.push({ ...entry });
    }
  }

  showWaiting(): void {
    const isFree = viewHooks.mainScreen && !Vmgr.getView('RewardView');
    if (isFree && this.waiting.length) this.model.showRewardInfo(this.waiting.splice(0));
  }
}

/** Heroes and pieces with something of their own stand for themselves. */
const isSame = (one: RewardEntry, other: RewardEntry): boolean =>
  one.tagtype === other.tagtype && one.no === other.no && one.tagtype !== 'hero' && !one.extend && !other.extend;
