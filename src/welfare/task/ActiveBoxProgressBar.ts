/*
 * Draws the points and the chests of one type of task in a row. The data names only the type;
 * points and opened chests are read from the model, and the steps from the tables, whenever the
 * data changes. Setting the type again is thus how the row follows the model.
 */
import type { Parts, Picture } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onPicture } from '../../ui/kit/look';
import { TaskCtrl } from './TaskCtrl';
import { TaskModel } from './TaskModel';

const skin = {
  self: { is: 'Self', left: 0, right: 0, height: 148 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row-own' },
  imgIcon: { is: 'Picture', left: 8, midY: 0, width: 124, height: 124 },
  labPoints: { is: 'Label', ...onPicture.title, letterGap: 0, size: 38, left: 8, width: 124, midY: -2, alignX: 'middle' },
  chests: { is: 'ChestBar', left: 136, right: 22, top: 20 },
} satisfies Parts;

/** What the tasks of a day or a week have brought together, and the chests that it opens. */
export class ActiveBoxProgressBar extends BaseItemRender<{ readonly taskType: number }, typeof skin> {
  static override skin: object = skin;

  setIconImg(source: Picture['source']): void {
    this.ui.imgIcon.source = source;
  }

  protected override dataChanged(): void {
    const { labPoints, chests } = this.ui, { taskType } = this.data, { points, taken } = TaskModel.ins().getChests(taskType);
    labPoints.text = `${points}`;
    // The keys come out as strings, so `no` is made a number before it is looked up in `taken`. A
    // type without chests gives an empty list.
    const all = Object.entries(Conf.TaskChestData[taskType] ?? {});
    // One tap opens all that are ready.
    chests.show(points, all.map(([no, { Points: at, RewardNo: rewId }]) => ({ at, rewId, isTaken: taken.includes(Number(no)) })),
      () => TaskCtrl.ins().requestAllTaskChest(taskType));
  }
}
