import { ComPopTabTitleItem } from './ComPopTabTitleItem';
import { ComPopTabSkin } from './tabSkins';

/** One of two tabs that fill a window. */
export class ComPopTabTitleItem2 extends ComPopTabTitleItem {
  static override skin: object = { ...ComPopTabSkin, self: { ...ComPopTabSkin.self, width: 322 } };
}
