import { MagicModel } from '../MagicModel';
import { MagicWareItemWithName } from '../ware/MagicWareItemWithName';

/** A magic ware that can be chosen for a line-up. */
export class MagicWareBattleItem extends MagicWareItemWithName {
  protected override get place(): number {
    return MagicModel.ins().getMagicBattlePos(this.data.Id);
  }
}
