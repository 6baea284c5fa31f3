/*
 * Turns one battle-count reward into a goal row: text, progress, items and state for drawing, and
 * a claim sent through the controller.
 */
import type { dreamland } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { RewardHelp } from '../../records/RewardHelp';
import { type Goal, GoalRow } from '../../ui/reward/GoalRow';
import { DreamLandCtrl } from './DreamLandCtrl';
import { DreamLandModel } from './DreamLandModel';

const Taken = { READY: 1, DONE: 2 } as const;

/** The reward for so many battles. */
export class DreamLandPreRewardsItem extends GoalRow<dreamland.CountReward> {
  protected goal(): Goal {
    // The battles fought come from the model's entry, not the row. With a goal of 10, 12 fought
    // gives "10/10".
    const { cnt, state, reward } = this.data, fought = DreamLandModel.ins().getEnterInfo?.accu_battlecnt ?? 0;
    return {
      text: StringUtils.format(Lang.DREAMLAND_TXT_FIGHTS, cnt), progress: `${Math.min(cnt, fought)}/${cnt}`,
      rewards: RewardHelp.allRewardInfo(reward), isReached: state === Taken.READY, isTaken: state === Taken.DONE,
    };
  }

  protected claim(): void {
    // The goal's battle count tells the rewards apart in the request.
    DreamLandCtrl.ins().takeCountReward(this.data.cnt);
  }
}
