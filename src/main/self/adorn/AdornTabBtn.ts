import type { Label } from '../../../engine';
import { ComPopTabBarRender } from '../../../ui/tab/ComPopTabBarRender';
import { AdornModel } from './AdornModel';

export interface AdornTab {
  tittle: string;
  index: number;
}

/** A tab of the dress-up window; frames, bubbles and titles that could be unlocked have a red point. */
export class AdornTabBtn extends ComPopTabBarRender<AdornTab> {
  protected override dataChanged(): void {
    this.part<Label>('label')!.text = this.data.tittle;
    super.dataChanged();
  }

  protected override addEvents(): void {
    const model = AdornModel.ins();
    this.refreshOn(this.showRed, model.postheadSkinRed, model.postBubbleRed, model.postNameRed);
  }

  private showRed() {
    const { index } = this.data;
    this.ui.imgRed.visible = index > 0 && index < 4 && AdornModel.ins().getRedPoint(index);
  }
}
