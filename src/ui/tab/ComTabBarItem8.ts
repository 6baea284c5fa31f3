import { inkTab } from '../kit/tabSkin';
import { ComTabTitleItem } from './ComTabTitleItem';

/** A narrow tab on ink. */
export class ComTabBarItem8 extends ComTabTitleItem {
  static override skin: object = { ...inkTab, self: { ...inkTab.self, width: 120 } };
}
