import { Widget } from '../../engine';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { StageUtils } from '../../framework/view/StageUtils';
import { TaskDoneSkin } from './TaskDoneSkin';

export interface TaskDone {
  taskType: number;
  /** What was done. */
  text: string;
}

/** Says at the top of the screen that a task is done. */
export class TaskDoneCom extends Widget<typeof TaskDoneSkin> {
  static override skin = TaskDoneSkin;

  constructor() {
    super();
    this.childrenTouchable = false;
    this.midX = 0;
  }

  /** It waits above the edge of the windows, on which it is to lie. */
  reset({ text }: TaskDone): this {
    this.ui.textDisplay.runs = TextFlow(text);
    this.y = StageUtils.uiRoot.y;
    this.offsetY = -this.height;
    this.alpha = 1;
    return this;
  }
}
