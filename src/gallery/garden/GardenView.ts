import { BaseWin } from '../../framework/view/BaseWin';
import { GardenCtrl } from './GardenCtrl';
import { GardenModel } from './GardenModel';
import { GardenSkin } from './GardenSkin';

export class GardenView extends BaseWin<typeof GardenSkin> {
  static override skin = GardenSkin;

  override initUI() {
    super.initUI();
    const { btnWater, list } = this.ui;
    const model = GardenModel.ins();
    this.addTouchEvent(btnWater, () => GardenCtrl.ins().water(model.beds[list.selectedIndex]?.id ?? 1));
    this.observeRedPoint(model.postDry, btnWater);
    model.onEv('BEDS_CHANGE', () => list.rows.replaceAll(model.beds.map(({ id, dry }) => `第${id}畦　${dry ? '干了' : '湿润'}`)), this);
    GardenCtrl.ins().askBeds();
  }
}
