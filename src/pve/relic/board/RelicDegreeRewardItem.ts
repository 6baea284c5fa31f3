import { Lang } from '../../../framework/config/Lang';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { StringUtils } from '../../../framework/util/StringUtils';
import type { PropItemInfo } from '../../../records/PropItemInfo';
import { type Goal, GoalRow } from '../../../ui/reward/GoalRow';
import { RelicCtrl } from '../RelicCtrl';

export interface DegreeTarget {
  readonly no: number;
  /** 0 not yet, 1 ready, 2 taken. */
  readonly state: number;
  readonly degree: number;
  readonly isReached: boolean;
  readonly rewards: readonly PropItemInfo[];
}

const READY = 1;
const TAKEN = 2;

/** A target on the board, and what it brings. */
export class RelicDegreeRewardItem extends GoalRow<DegreeTarget> {
  /** Names the target by its number, in green once it is reached. */
  protected readonly words: string = Lang.RELIC_TOWER_TARGET;

  protected goal(): Goal {
    const { state, degree, isReached, rewards } = this.data;
    const colour = isReached ? ColorUtil.NEW_COMMON_GREEN : ColorUtil.NEW_COMMON_RED;
    return { text: StringUtils.format(this.words, degree, colour), rewards, isReached: state === READY, isTaken: state === TAKEN };
  }

  protected claim(): void {
    RelicCtrl.ins().sendGetTowerTargetReward(this.data.no);
  }
}
