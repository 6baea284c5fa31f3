/*
 * Opens a window that lists the given attributes under a title; showView hands both on to Vopen.
 */
import { Vopen } from '../../framework/view/ViewMgr';
import type { Attrs } from '../../records/HeroItemInfo';
import { Queen3AttrView } from '../../ui/attr/Queen3AttrView';

/** All attributes of somebody. */
export class HeroAttrWin extends Queen3AttrView {
  static showView(attrs: Attrs, title: string): void {
    Vopen(HeroAttrWin, attrs, title);
  }
}
