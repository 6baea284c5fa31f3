import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { STAND } from '../../../framework/anim/stand';
import { Conf } from '../../../framework/config/Conf';
import { BaseView } from '../../../framework/view/BaseView';
import { SpiritModel } from '../SpiritModel';
import { LotteryWishSkin } from './LotterySkin';

/** The spirit that the player wishes for, alive. */
export class LotteryWish extends BaseView<typeof LotteryWishSkin> {
  static override skin: object = LotteryWishSkin;
  private creature: BaseUIEntity | null = null;

  init(): void {
    const model = SpiritModel.ins();
    this.refreshOn(this.refresh, model.postLottery, model.postWish);
  }

  protected override leftStage(): void {
    super.leftStage();
    this.creature?.release();
    this.creature = null;
  }

  private refresh() {
    const { labNobody, labWish, grpSpirit } = this.ui, row = Conf.ItemData[SpiritModel.ins().wishNo], dbName = `${row?.SubKind ?? ''}`;
    labNobody.visible = !row;
    labWish.text = row?.ItemName ?? '';
    if (this.creature?.dbName === dbName) return;
    this.creature?.release();
    this.creature = row ? createDB({ dbName, aniName: STAND, loopTime: 0 }, 0, 0, grpSpirit, 1.3, 1.3) : null;
  }
}
