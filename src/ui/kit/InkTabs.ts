import { Tabs } from './Tabs';
import { inkTab } from './tabSkin';

/** Tabs on ink or over a scene. */
export class InkTabs extends Tabs {
  constructor() {
    super();
    this.top = null;
    this.rowSkin = inkTab;
    this.arrange!.gap = 10;
  }
}
