import { HeroModel } from '../HeroModel';
import { AvatarItemView } from '../../ui/head/AvatarItemView';
import { SoulJadeSmeltItem, SoulJadeSmeltItemSkin } from './SoulJadeSmeltItem';

export const SoulJadeResetItemSkin = SoulJadeSmeltItemSkin;
const SIZE = 0.3;
/** In the corner where neither a level nor a count stands. */
const [X, Y, PLACE] = [2, 73, 2];

/** A piece that can be set back; a small head tells who wears it. */
export class SoulJadeResetItem extends SoulJadeSmeltItem {
  private head: AvatarItemView | null = null;

  constructor() {
    super(SoulJadeResetItemSkin);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const wearer = HeroModel.ins().heroInfo[Number(this.data.BagItem.WearId)];
    if (wearer) {
      this.head ??= this.add(Object.assign(new AvatarItemView(), { x: X, y: Y, scale: SIZE }), PLACE);
      this.head.data = wearer;
      this.head.heroLvLabVisibel = false;
    }
    if (this.head) this.head.visible = !!wearer;
  }
}
