/*
 * Fits the common task row to the tasks of this order: one reward, the progress inside the
 * description, and the round in a line of its own. `goal` changes what the base row works out, and
 * `dataChanged` hides the parts that these words replace.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { onPaper, small } from '../../ui/kit/look';
import type { Goal } from '../../ui/reward/GoalRow';
import { BasicTaskItem, taskSkin } from '../task/BasicTaskItem';

const button = { ...small, right: 16, midY: 0 } as const;

const skin = {
  ...taskSkin,
  self: { is: 'Self', percentWidth: 100, height: 116 },
  labName: { is: 'Label', ...onPaper.strong, left: 116, top: 24 },
  labCount: { is: 'Label', ...onPaper.note, left: 116, bottom: 22 },
  list: { is: 'List', rowClass: 'BasePropItem', left: 16, midY: 0, scale: 0.88, row: {} },
  btnTake: { is: 'GreenButton', ...button, label: '领 取' },
  btnGo: { is: 'BlueButton', ...button, label: '前 往' },
  imgTaken: { is: 'Badge', right: 44, midY: 0, scale: 1.2, text: '已领取', colour: 'green' },
} satisfies Parts;

/** A task of the order of spirits, with the round that it is in. */
export class SpiritTaskItemView extends BasicTaskItem {
  static override skin: object = skin;

  protected override goal(): Goal {
    const goal = super.goal(), { Id, TaskSubId, Desc, CurProgress, MaxProgress } = this.data;
    // Green from the moment the goal is met, red before: 3 of 5 puts a red 3 into "(3/5)", 5 of 5
    // a green one. The round counts the task's levels, so `TaskSubId` 2 with four entries in
    // `TaskLv` ends in "2/4".
    const colour = CurProgress >= MaxProgress ? ColorUtil.NEW_COMMON_GREEN : ColorUtil.NEW_COMMON_RED;
    return {
      ...goal, rewards: goal.rewards.slice(0, 1),
      text: StringUtils.format('{0} (|C={1}&T={2}|/{3})', Desc, colour, CurProgress, MaxProgress),
      progress: `${Lang.SPIRIT_ORDER_ROUND}${TaskSubId}/${Object.keys(Conf.TaskInfo[Id]!.TaskLv).length}`,
    };
  }

  /** Its words tell how far it is, and its round. */
  protected override dataChanged(): void {
    // The base row goes first, so that nothing it shows there outlasts the hiding below.
    super.dataChanged();
    const { bar, grpPoints, stars } = this.ui;
    bar.visible = grpPoints.visible = stars.visible = false;
  }
}
