import { boxTab } from '../kit/tabSkin';
import { ComTabTitleItem } from './ComTabTitleItem';

/** A tab in the midst of paper. */
export class ComTabBarItem5 extends ComTabTitleItem {
  static override skin: object = boxTab;
}
