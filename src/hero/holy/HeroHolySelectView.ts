import { BagModel } from '../../bag/BagModel';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { copyOf, EquipReplaceView } from '../equip/EquipReplaceView';
import { HeroHolySelectRenderer } from './HeroHolySelectRenderer';
import { HoTemCnf } from './HoTemCnf';

/** Which holy weapon a hero carries. Those that still sleep are shown behind the others. */
export class HeroHolySelectView extends EquipReplaceView {
  override titNameSource = 'img_biaoti_xzsb_ysz_png';
  override shieldTarId = true;

  override setItemRender(): void {
    this.rowClass = HeroHolySelectRenderer;
  }

  override filterListFunc(pieces: BagItemInfo[]): BagItemInfo[] {
    const sleeping = HoTemCnf.all.filter((no) => !BagModel.ins().getBagInfoByNo(no));
    return [...pieces, ...sleeping.map((no) => copyOf(HoTemCnf.armOf(no)))];
  }

  /** What others carry can be handed over. */
  override get isFilterWearEquip(): boolean {
    return false;
  }
}
