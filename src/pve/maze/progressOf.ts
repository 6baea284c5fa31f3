/*
 * Turns a task's two counts into coloured text, green once the goal is reached and red before.
 */
import type { Run } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import type { Task } from '../../welfare/task/TaskModel';

/** How far a task is. */
export function progressOf({ CurProgress, MaxProgress }: Task): Run[] {
  // Reaching the goal exactly is enough: 5 of 5 is green, 4 of 5 red.
  const colour = CurProgress >= MaxProgress ? ColorUtil.DARK_COMMON_GREEN : ColorUtil.DARK_COMMON_RED;
  return TextFlow(StringUtils.format(Lang.LUCKYBAG_LIMIT_REWARD_PRO, colour, CurProgress, MaxProgress));
}
