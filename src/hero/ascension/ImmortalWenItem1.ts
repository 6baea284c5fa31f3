import { ImmortalModel } from './ImmortalModel';
import { ImmortalWenItem } from './ImmortalWenItem';

/** One that can be chosen in the atlas. */
export class ImmortalWenItem1 extends ImmortalWenItem {
  protected override addEvents(): void {
    const model = ImmortalModel.ins();
    this.addTouchEvent(this, () => model.postSellAtalsWenId(this.data.id));
    this.refreshOn(this.showChoice, model.postSellAtalsWenId);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.showChoice();
  }

  private showChoice() {
    this.ui.imgSell.visible = this.data?.id === ImmortalModel.ins().sellAtalsWenId;
  }
}
