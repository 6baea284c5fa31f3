/*
 * Opens the common reward window with the number of floors in its tip line.
 */
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { CommonRewardView, type RewardOptions } from '../../ui/reward/CommonRewardView';

/** What the floors have brought that a period begins behind. */
export class DungeonFloorSweepRewardView extends CommonRewardView {
  override open(rewards: readonly PropItemInfo[] | RewardOptions = [], floors = 0): void {
    // The wide parameter type matches the base; this window expects a plain list, which the cast
    // states.
    super.open({ rewards: rewards as readonly PropItemInfo[], tipStr: StringUtils.format(Lang.DUNGEON_FLOOR_SWEEP_PASSED, floors) });
  }
}
