/*
 * Shows the beds and waters one. Nothing is changed here on a tap: the answer goes into the model,
 * whose event redraws the list.
 */
import { BaseWin } from '../../framework/view/BaseWin';
import { GardenCtrl } from './GardenCtrl';
import { GardenModel } from './GardenModel';
import { GardenSkin } from './GardenSkin';

export class GardenView extends BaseWin<typeof GardenSkin> {
  static override skin = GardenSkin;
  static override readonly keepUnderVisible = true;

  override initUI() {
    super.initUI();
    const { btnWater, list } = this.ui;
    const model = GardenModel.ins();
    // The bed is looked up at the time of the tap; with no bed at the selected index, id 1 is
    // sent.
    this.addTouchEvent(btnWater, () => GardenCtrl.ins().water(model.beds[list.selectedIndex]?.id ?? 1));
    this.observeRedPoint(model.postDry, btnWater);
    this.refreshOn(this.showBeds, ...model.on('BEDS_CHANGE'));
    GardenCtrl.ins().askBeds();
  }

  private showBeds() {
    this.ui.list.rows.replaceAll(GardenModel.ins().beds.map(({ id, dry }) => `第${id}畦　${dry ? '干了' : '湿润'}`));
  }
}
