import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropType } from '../../records/PropType';
import { onPaper, rowBack, small } from '../../ui/kit/look';
import { TaskCtrl } from '../../welfare/task/TaskCtrl';
import { type Task, TaskStatus } from '../../welfare/task/TaskModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 164 },
  imgBack: rowBack,
  labDesc: { is: 'Label', ...onPaper.strong, left: 20, top: 14 },
  labRate: { is: 'Label', ...onPaper.note, right: 26, top: 18 },
  list: { is: 'List', rowClass: 'BasePropItem', left: 20, bottom: 12, scale: 0.95, row: { gap: 10 } },
  btnGet: { is: 'GreenButton', ...small, right: 18, bottom: 28, label: '领取', red: true },
  labOpen: { is: 'Label', ...onPaper.note, right: 44, bottom: 48, text: '未达成' },
  imgTaken: { is: 'Badge', right: 32, bottom: 44, colour: 'green', text: '已领取' },
} satisfies Parts;

/** What climbing to a floor brings. */
export class TowerPassRewardItem extends BaseItemRender<Task, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnGet, () => TaskCtrl.ins().requestTaskReward(this.data.Id, this.data.TaskSubId, this.data.TaskType));
  }

  protected override dataChanged(): void {
    const { labDesc, labRate, list, btnGet, labOpen, imgTaken } = this.ui, { Desc, CurProgress, MaxProgress, Rewards, Status } = this.data;
    labDesc.text = Desc;
    labRate.text = `${CurProgress}/${MaxProgress}`;
    list.rows.replaceAll(PropType.getFirstRewardList(Rewards));
    btnGet.visible = Status === TaskStatus.READY;
    labOpen.visible = Status === TaskStatus.OPEN;
    imgTaken.visible = Status === TaskStatus.TAKEN;
  }
}
