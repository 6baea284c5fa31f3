import { Tabs } from './Tabs';
import { navTab } from './tabSkin';

/** Pictures with words on the wooden bar at the foot of the screen: `rows` of a title and an icon. */
export class NavTabs extends Tabs {
  constructor() {
    super();
    this.top = null;
    this.left = 0;
    this.right = 0;
    this.rowSkin = navTab;
  }
}
