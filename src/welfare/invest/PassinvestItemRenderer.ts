/*
 * Draws a level of the investment as a row with a free reward and a list of paid ones, each side
 * backed by a task of its own. The states of the two tasks choose between two buttons and a badge.
 * Both buttons end in claim, which looks at the tasks again and either takes what is ready or asks
 * for the purchase. A subclass can change how the paid side is shown by overriding showPaid.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { full, onPaper, small } from '../../ui/kit/look';
import { TaskCtrl } from '../task/TaskCtrl';
import { type Task, TaskStatus } from '../task/TaskModel';

/** A level of the campaign, and what it brings everybody and who has invested. */
export interface PassLevel {
  readonly task: Task;
  readonly freeTask: Task;
  readonly isBought: boolean;
}

/**
 * Both buttons share this place, so dataChanged must never show them together.
 */
const button = { ...small, width: 144, right: 14, midY: 0 } as const;

export const passSkin = {
  self: { is: 'Self', percentWidth: 100, height: 164 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  labLevel: { is: 'Label', ...onPaper.strong, left: 20, top: 14 },
  itemFree: { is: 'RewardOrderBasePropItem', left: 24, bottom: 14 },
  imgLine: { is: 'Picture', left: 140, bottom: 22, width: 3, height: 80, source: 'kit/scroll-thumb', alpha: 0.55 },
  listPaid: { is: 'List', rowClass: 'RewardOrderBasePropItem', left: 164, bottom: 14, row: { gap: 14 } },
  btnTake: { is: 'GreenButton', ...button },
  btnMore: { is: 'GoldButton', ...button },
  imgFinish: { is: 'Badge', right: 40, midY: 0, scale: 1.2, text: '已领取', colour: 'green' },
} satisfies Parts;

export class PassinvestItemRenderer extends BaseItemRender<PassLevel, typeof passSkin> {
  static override skin: object = passSkin;

  protected override addEvents(): void {
    for (const button of [this.ui.btnTake, this.ui.btnMore]) this.addTouchEvent(button, () => this.claim());
  }

  protected override dataChanged(): void {
    const { imgBack, labLevel, itemFree, btnTake, btnMore, imgFinish } = this.ui, { task, freeTask } = this.data;
    // Progress is read from the free task alone and stands for the whole level.
    const isReached = freeTask.CurProgress >= freeTask.MaxProgress, [isPaidTaken, isFreeTaken] = [isTaken(task), isTaken(freeTask)];
    const isDone = isPaidTaken && isFreeTaken, isReady = [task, freeTask].some(({ Status }) => Status === TaskStatus.READY);
    imgBack.source = isReady ? 'kit/row-own' : 'kit/row';
    labLevel.runs = TextFlow(task.Desc);
    this.showPaid(task.Rewards);
    // The free side shows a single reward, so the task must have at least one.
    itemFree.data = { data: freeTask.Rewards[0]!, Got: isFreeTaken };
    // Shown when the free side is taken and the paid one is not. Together with the next two
    // conditions this leaves exactly one of btnMore, btnTake and imgFinish visible.
    btnMore.visible = isFreeTaken && !isPaidTaken;
    btnMore.label = Lang.GETMORE;
    btnMore.red = isReady;
    btnTake.visible = !isDone && !btnMore.visible;
    btnTake.enabled = btnTake.red = isReached;
    btnTake.label = isReached ? Lang.PICK : Lang.NOREACH1;
    imgFinish.visible = isDone;
    ItemRendererEffect.pullDownAuto(this);
  }

  protected showPaid(rewards: readonly PropItemInfo[]): void {
    // The lock needs both: nothing bought, and a paid task that is still open. One that is ready
    // or taken is shown without it.
    const { task, isBought } = this.data, lock = !isBought && task.Status === TaskStatus.OPEN;
    this.ui.listPaid.rows.replaceAll(rewards.map((data) => ({ data, lock, Got: isTaken(task) })));
  }

  private claim() {
    // The tasks are filtered at the tap, so the choice follows their present state. Two ready
    // tasks go out in one request, a single one in its own.
    const { task, freeTask, isBought } = this.data, ready = [task, freeTask].filter(({ Status }) => Status === TaskStatus.READY);
    const [one] = ready;
    if (ready.length > 1) {
      const tasks = ready.map(({ Id: taskNo, TaskSubId: taskLv, TaskType: taskType }) => ({ taskNo, taskLv, taskType }));
      TaskCtrl.ins().requestManyTaskReward(tasks);
    } else if (one) TaskCtrl.ins().requestTaskReward(one.Id, one.TaskSubId, one.TaskType);
    else if (!isBought) this.list?.raise('BUY_POP_WIN');
  }
}

/**
 * Stands below the class that uses it. That works because the methods run after the whole module
 * is evaluated; a static field could not call it.
 */
const isTaken = ({ Status }: Task) => Status === TaskStatus.TAKEN;
