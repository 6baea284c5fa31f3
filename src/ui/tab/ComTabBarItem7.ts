import { boxTab } from '../kit/tabSkin';
import { ComTabTitleItem } from './ComTabTitleItem';

/** A narrow tab on paper. */
export class ComTabBarItem7 extends ComTabTitleItem {
  static override skin: object = { ...boxTab, self: { ...boxTab.self, width: 120 } };
}
