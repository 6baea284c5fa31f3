/*
 * Dresses a text tab as paper, gives it the icon of its entry and greys it while it is locked.
 */
import type { Picture } from '../../engine';
import type { TabEntry } from '../tab/TabEntry';
import { TextTabItem } from '../tab/TextTabItem';
import { paperTab } from './tabSkin';

/** One tab. Its red dot is the part `imgRed`. */
export class Tab extends TextTabItem<TabEntry | string> {
  static override skin: object = paperTab;

  protected override dataChanged(): void {
    super.dataChanged();
    const picture = this.part<Picture>('icon');
    // Null takes away the picture that earlier data left.
    if (picture) picture.source = this.entry.icon ?? null;
  }

  protected override showLock(closed: boolean): void {
    this.greyed = closed;
  }
}
