/*
 * Lists the battle-count rewards. The opener hands in the first list; after a reward is taken, the
 * list is read from the model instead.
 */
import type { dreamland } from '../../../build/types/messages';
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import { DreamLandModel } from './DreamLandModel';

const skin = listWindow('次数奖励', 720, 'DreamLandPreRewardsItem');

/** What the player gets for so many battles in the dreamland. */
export class DreamLandPreRewardsView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const model = DreamLandModel.ins();
    // The post itself returns nothing, but the model has already stored the new rewards in its
    // entry.
    this.observe(model.postGetBattleReward, () => this.show(model.getEnterInfo?.rinfo));
  }

  override open(rewards: readonly dreamland.CountReward[]): void {
    super.open();
    this.show(rewards);
  }

  /**
   * A missing entry empties the list.
   */
  private show(rewards: readonly dreamland.CountReward[] = []) {
    this.ui.list.rows.replaceAll([...rewards]);
  }
}
