/*
 * Shows a guess level with its rewards as a goal row, and asks for the rewards when the player
 * claims them.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { PropType } from '../../records/PropType';
import { type Goal, GoalRow } from '../../ui/reward/GoalRow';
import { ChampionCtrl } from './ChampionCtrl';
import type { ChampionGrade } from './championRecords';

/**
 * Any state besides these two leaves the row neither reached nor taken.
 */
const READY = 1;
const TAKEN = 2;

/** A guess level, and what it brings who has filled it. */
export class ChampionGradeItemView extends GoalRow<ChampionGrade> {
  protected goal(): Goal {
    // Levels count from 0 but are shown from 1, so Grade 0 reads as level 1. Without a table row
    // the reward number is 0.
    const { Grade, State } = this.data, { RewardNo = 0 } = Conf.ChampionGuessUpgrade[Grade] ?? {};
    return {
      text: StringUtils.format(Lang.CHAMPION_GUESS_LEVEL, Grade + 1), rewards: PropType.getRewardList(RewardNo), isReached: State === READY,
      isTaken: State === TAKEN,
    };
  }

  protected claim(): void {
    // Sends the level as counted from 0, not the number shown.
    ChampionCtrl.ins().sendGetTaskGradeMsg(this.data.Grade);
  }
}
