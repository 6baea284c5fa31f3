import { inkTab } from '../kit/tabSkin';
import { ComTabTitleItem } from './ComTabTitleItem';

/** A tab on ink or over a scene. */
export class ComTabBarItem6 extends ComTabTitleItem {
  static override skin: object = inkTab;
}
