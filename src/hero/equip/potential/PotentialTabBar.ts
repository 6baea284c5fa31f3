import type { Picture } from '../../../engine';
import { ComPopTabTitleItem } from '../../../ui/tab/ComPopTabTitleItem';
import { ComPopTabSkin } from '../../../ui/tab/tabSkins';

/** With the sign of what the type is good for. */
const ComPopTabSkin4 = {
  ...ComPopTabSkin,
  imgSign: { is: 'Picture', left: 18, midY: 0, width: 34, height: 34, touchable: false },
  label: { ...ComPopTabSkin.label, midX: 20 },
} as const;

/** A type of potential, as a tab. */
export class PotentialTabBar extends ComPopTabTitleItem {
  static override skin: object = ComPopTabSkin4;

  protected override dataChanged(): void {
    super.dataChanged();
    this.part<Picture>('imgSign')!.source = this.entry.icon ?? null;
  }
}
