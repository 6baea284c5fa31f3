import { paperTab } from '../kit/tabSkin';
import type { TabEntry } from './TabEntry';
import { TextTabItem } from './TextTabItem';

/** A tab with words, hanging from the upper edge of paper: `tabs: { is: 'TabBar', rowClass: 'ComTabTitleItem' }`. */
export class ComTabTitleItem<T extends TabEntry = TabEntry> extends TextTabItem<T> {
  static override skin: object = paperTab;

  protected override showLock(closed: boolean): void {
    this.greyed = closed;
  }
}
