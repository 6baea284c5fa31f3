import { Tabs } from './Tabs';
import { boxTab } from './tabSkin';

/** Tabs in the midst of paper, as below the title of a frame. */
export class BoxTabs extends Tabs {
  constructor() {
    super();
    this.top = null;
    this.rowSkin = boxTab;
    this.arrange!.gap = 8;
  }
}
