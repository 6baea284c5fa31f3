import { PropType } from '../../records/PropType';
import { type Goal, GoalRow } from '../../ui/reward/GoalRow';
import { DungeonFloorCtrl } from './DungeonFloorCtrl';

/** A reward that waits until so much is reached. */
export interface KillReward {
  type: number;
  need: number;
  reached: number;
  isTaken: boolean;
  text: string;
  reward: number;
}

/** A row of the rewards for guards and floors. */
export class DungeonFloorKillRewardsItem extends GoalRow<KillReward> {
  protected goal(): Goal {
    const { text, need, reached, isTaken, reward } = this.data;
    return { text, progress: `${reached}/${need}`, rewards: PropType.getFirstRewardList(reward), isReached: reached >= need, isTaken };
  }

  protected claim(): void {
    DungeonFloorCtrl.ins().C2sTakeKillsRewrad(this.data.type, this.data.need);
  }
}
