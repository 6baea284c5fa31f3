import { paperTab } from '../ui/kit/tabSkin';
import type { TabEntry } from '../ui/tab/TabEntry';
import { TextTabItem } from '../ui/tab/TextTabItem';
import { BagModel } from './BagModel';

/** A page of the bag. */
export interface BagTab extends TabEntry {
  index: number;
}

/** What waits on the first pages: things to use, and fragments to merge. */
const SLOTS = [2, 1];

export class BagViewMainTab extends TextTabItem<BagTab> {
  static override skin: object = paperTab;

  protected override addEvents(): void {
    const model = BagModel.ins();
    this.refreshOn(this.updateRP, model.postStoneTab, model.postItemTabRed);
  }

  protected override isRed(): boolean {
    const slot = SLOTS[this.data.index];
    return !!slot && BagModel.ins().getRedPoint(slot);
  }

  protected showLock(): void {}
}
