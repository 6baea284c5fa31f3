import { Tab } from '../../ui/kit/Tab';
import { boxTab } from '../../ui/kit/tabSkin';

/** A tab of the window of support heroes. */
export class KingFightFriTabBtn extends Tab {
  static override skin: object = boxTab;
  /** The server's red points: a friend's hero to take, an own one to lend. */
  static readonly rpNos = [26803, 26804] as const;
}
