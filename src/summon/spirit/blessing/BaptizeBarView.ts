/*
 * Shows one task among the conditions for opening a career, bending the common task row to a case
 * without rewards. What the base draws comes from goal, and the colour of the count is laid over
 * it afterwards.
 */
import type { Parts } from '../../../engine';
import { colours, onPaper, small } from '../../../ui/kit/look';
import { BasicTaskItem, taskSkin } from '../../../welfare/task/BasicTaskItem';
import type { Goal } from '../../../ui/reward/GoalRow';
import { TaskStatus } from '../../../welfare/task/TaskModel';

const button = { ...small, right: 16, midY: 0 } as const;

/**
 * taskSkin is spread first, so the parts named below replace its own.
 */
const skin = {
  ...taskSkin,
  self: { is: 'Self', percentWidth: 100, height: 104 },
  labName: { is: 'Label', ...onPaper.body, left: 22, top: 20, width: 400 },
  labCount: { is: 'Label', ...onPaper.strong, left: 22, bottom: 18 },
  bar: { is: 'Bar', visible: false },
  btnGo: { is: 'BlueButton', ...button, label: '前 往' },
  imgTaken: { is: 'Badge', right: 40, midY: 0, scale: 1.2, text: '已达成', colour: 'green' },
} satisfies Parts;

/** What must be reached before a career is blessed, and the way to it. It pays nothing. */
export class BaptizeBarView extends BasicTaskItem {
  static override skin: object = skin;

  protected override goal(): Goal {
    // Each status but OPEN counts as taken, and none as reached, so the row has nothing to
    // collect.
    return { ...super.goal(), rewards: [], isReached: false, isTaken: this.data.Status !== TaskStatus.OPEN };
  }

  protected override dataChanged(): void {
    super.dataChanged();
    // Set after the base has drawn, so that this colour is the one that stays.
    this.ui.labCount.colour = this.data.Status === TaskStatus.OPEN ? colours.paper.bad : colours.paper.good;
  }
}
