import { ComTabTitleItem } from './ComTabTitleItem';
import type { TabEntry } from './TabEntry';
import { Com1Tab4Skin } from './tabSkins';

/** A tab of a window that may have a skin for it. */
export class DbTabItem<T extends TabEntry = TabEntry> extends ComTabTitleItem<T> {
  static override skin: object = Com1Tab4Skin;

  constructor(skin: object | string | null = null) {
    super();
    this.skin = skin;
  }
}
