import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { Vopen } from '../../../framework/view/ViewMgr';
import { colours, onPaper, rowBack, small } from '../../../ui/kit/look';
import { type Task, TaskStatus } from '../../../welfare/task/TaskModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 104 },
  imgBack: rowBack,
  labDesc: { is: 'Label', ...onPaper.body, left: 22, top: 20, width: 400 },
  labCount: { is: 'Label', ...onPaper.strong, left: 22, bottom: 18 },
  btnGo: { is: 'BlueButton', ...small, right: 16, midY: 0, label: '前 往', in: { done: { visible: false } } },
  imgDone: { is: 'Badge', right: 40, midY: 0, scale: 1.2, text: '已达成', colour: 'green', visible: false, in: { done: { visible: true } } },
} satisfies Parts<'selected' | 'done'>;

/** What must be reached before a career is blessed, and the way to it. */
export class BaptizeBarView extends BaseItemRender<Task, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnGo, () => Vopen('HeroView'));
  }

  protected override dataChanged(): void {
    const { labDesc, labCount } = this.ui, { Desc, CurProgress, MaxProgress, Status } = this.data, isDone = Status !== TaskStatus.OPEN;
    this.state = isDone ? 'done' : '';
    labDesc.text = Desc;
    labCount.text = `${CurProgress}/${MaxProgress}`;
    labCount.colour = isDone ? colours.paper.good : colours.paper.bad;
  }
}
