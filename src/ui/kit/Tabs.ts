import { TabBar } from '../../engine';
import { SoundId } from '../../framework/sound/SoundId';
import type { TabEntry } from '../tab/TabEntry';
import { Tab } from './Tab';

/** What a tab shows, and whatever else its window wants to know of it. */
export type KitTab = TabEntry & { [own: string]: any };

/**
 * Tabs along the upper edge of paper; they share its width. Raises "selected" with the index of a tapped one. One whose
 * function is closed cannot be chosen: the player hears why.
 */
export class Tabs extends TabBar<string | KitTab> {
  constructor() {
    super();
    this.left = 24;
    this.right = 24;
    this.top = 2;
    this.rowClass = Tab;
    this.tapSound = SoundId.TAP;
    this.on('resize', this.spread, this);
    this.rows.on('change', this.spread, this);
  }

  /** Their words, joined by "|". */
  get items() {
    return this.rows.items.map((item) => (typeof item === 'string' ? item : (item.title ?? ''))).join('|');
  }
  set items(value: string) {
    this.rows.replaceAll(value ? value.split('|') : []);
  }

  private spread() {
    const { length } = this.rows;
    const room = this.width - (length - 1) * this.arrange!.gap;
    if (!(this.left + this.right >= 0 && room > 0)) return;
    for (let i = 0; i < length; i++) {
      const tab = this.rowAt(i);
      if (tab) tab.width = room / length;
    }
  }
}
