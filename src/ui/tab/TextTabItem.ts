import type { Label } from '../../engine';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { fitWords } from '../kit/fitWords';
import type { Locked } from '../kit/Locked';
import type { TabEntry } from './TabEntry';
import { TabItemRender } from './TabItemRender';

/** A tab that is words. They stay within it, in any language. */
export abstract class TextTabItem<T extends TabEntry | string = TabEntry> extends TabItemRender<T> {
  /** The size of its words as the skin has it. */
  private skinSize = 0;

  /** Shows that its function is closed, or open. */
  protected abstract showLock(closed: boolean): void;

  /** The size of words that bring none. */
  protected usualSize(_title: string): number {
    return this.skinSize;
  }

  protected override partsReady(): void {
    this.skinSize = this.part<Label>('label')?.size ?? 0;
    super.partsReady();
  }

  protected override dataChanged(): void {
    const { title = '', fundId } = this.entry;
    const label = this.part<Label>('label');
    if (label) label.text = CommonUtils.getIsCn() ? title : CommonUtils.getWordStr(title);
    this.fit();
    this.part<Locked>('imgLock')?.show(fundId);
    this.showLock(!!fundId && !ActivateUtils.checkIsOpen(fundId));
    super.dataChanged();
  }

  protected override resized(): void {
    if (this.data !== undefined) this.fit();
  }

  private fit() {
    const { title = '', size = this.usualSize(title) } = this.entry;
    const label = this.part<Label>('label');
    if (label) fitWords(label, size, this.width - 16, this.height - 6);
  }
}
