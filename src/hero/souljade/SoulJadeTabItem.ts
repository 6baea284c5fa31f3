import { ComTab2Skin } from '../../ui/tab/tabSkins';
import { ComTabItem } from '../../ui/tab/ComTabItem';

/** A tab that is only a picture: nothing waits behind it. */
export class SoulJadeTabItem extends ComTabItem {
  static override skin: object = ComTab2Skin;

  protected override addEvents(): void {}
  protected override updateRP(): void {}
}
