/*
 * Lists one group of an order's tasks, daily or season, as the constructor's flag says. Both
 * groups give the base pane the same number, and the getter for tasks then narrows the base's list
 * to the ids that the open order's configuration names. Showing the tasks also sets the heading
 * and starts the countdown.
 */
import type { Parts, Ui } from '../../engine';
import { nextAt } from '../../framework/util/seconds';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { Span } from '../../framework/util/timeStyles';
import { utilHooks } from '../../framework/util/utilHooks';
import { onPaper } from '../../ui/kit/look';
import type { Task } from '../../welfare/task/TaskModel';
import { TaskListPane } from '../../welfare/task/TaskListPane';
import { LuxuryGiftHelp } from './LuxuryGiftHelp';
import { LuxuryGiftModel } from './LuxuryGiftModel';

export const ORDER_TASKS = 67;

const skin = {
  self: { is: 'Self', percentWidth: 100, column: { gap: 8 } },
  grpHead: {
    is: 'Group', percentWidth: 100, height: 40, parts: {
      heading: { is: 'Heading', left: 0, right: 0, midY: 0 },
      labTime: { is: 'Label', ...onPaper.note, right: 10, midY: 0 },
    },
  },
  list: { is: 'List', percentWidth: 100, rowClass: 'PfOrderTaskItem', column: { gap: 8 } },
} satisfies Parts;

/** The daily tasks of the order, or those of the whole season, with the time that is left for them. */
export class PfOrderTaskView extends TaskListPane {
  static override skin: object = skin;

  constructor(private readonly isDaily: boolean) {
    super(ORDER_TASKS);
  }

  override get ui() {
    return super.ui as Ui<typeof skin>;
  }

  protected override get tasks(): readonly Task[] {
    // Without main data the number 0 is looked up; where no configuration is found, both id lists
    // are empty and no task passes the filter.
    const { DailyTasks = [], RoundTasks = [] } = LuxuryGiftHelp.getOpenCfg(LuxuryGiftModel.ins().mainData?.engine_no ?? 0) ?? {};
    const own = this.isDaily ? DailyTasks : RoundTasks;
    return super.tasks.filter(({ Id }) => own.includes(Id));
  }

  /** One answer tells of both groups. */
  protected override ask(): void {
    // The season pane stays silent here and relies on the request of the daily one.
    if (this.isDaily) super.ask();
  }

  protected override showTasks(): void {
    const { heading, labTime } = this.ui, end = LuxuryGiftModel.ins().mainData?.end_time ?? 0;
    heading.text = this.isDaily ? '每日任务' : '赛季任务';
    super.showTasks();
    const turn = this.isDaily ? nextAt(utilHooks.serverTime()) : end;
    // This calls the base's request directly, past the check above, so the season pane asks too
    // once its time has run out.
    showTimeLeft(labTime, turn, { style: Span.DAYS_OR_CLOCK, done: () => super.ask() });
  }
}
