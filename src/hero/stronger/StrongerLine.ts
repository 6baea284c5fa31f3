import { Lang } from '../../framework/config/Lang';
import { StrongerItemBase } from './StrongerItemBase';

const icons = ['strength', 'gear', 'weapon', 'runes', 'pendant'];

/** A way to grow, with what the hero has on it and the most that he can have. */
export class StrongerLine extends StrongerItemBase {
  protected override setUI(isOpen: boolean): void {
    const { imgIcon } = this.ui;
    imgIcon.source = `icon/funcicons/${icons[this.data.type - 1]}.png`;
    imgIcon.greyed = !isOpen;
  }

  protected override refLeft(): void {
    this.ui.lblLeft.runs = this.getFightFlow(Lang.STRONGER_NOW, this.data.leftData);
  }

  protected override checkMax(): boolean {
    return this.data.leftData >= (this.data.rightData ?? 0);
  }

  protected override isMax(): void {
    this.ui.lblRight.text = Lang.STRONGER_IS_MOST;
  }

  protected override refRight(): void {
    this.ui.lblRight.runs = this.getFightFlow(Lang.STRONGER_MOST, this.data.rightData ?? 0);
  }
}
