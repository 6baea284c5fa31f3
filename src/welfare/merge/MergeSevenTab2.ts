/*
 * Draws one tab of goals within the chosen day, with its title from the data and its red dot from
 * the shared model.
 */
import { SoundTabItemRender } from '../../ui/tab/SoundTabItemRender';
import type { Label, Visual } from '../../engine';
import { boxTab } from '../../ui/kit/tabSkin';
import { MergeModel } from './MergeModel';

/** One of the four kinds of goals that a day has. */
export interface GoalTab {
  title: string;
  index: number;
  day: number;
  /** The same from 1 on. */
  task: number;
}

export class MergeSevenTab2 extends SoundTabItemRender<GoalTab> {
  static override skin: object = { ...boxTab, self: { ...boxTab.self, width: 144 } };

  protected override addEvents(): void {
    super.addEvents();
    this.refreshOn(this.showRed, MergeModel.ins().changeTaskState);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    // The skin is built from `boxTab`, so parts are fetched by name and must exist there.
    this.part<Label>('label')!.text = this.data.title;
    this.showRed();
  }

  /**
   * Lights for this tab alone. `task` is `index` + 1, so the first tab of day 2 reads reds[2][1].
   */
  private showRed() {
    const { day, task } = this.data;
    this.part<Visual>('imgRed')!.visible = !!MergeModel.ins().reds[day]?.[task];
  }
}
