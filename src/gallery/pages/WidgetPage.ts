/*
 * Puts the widgets laid out in WidgetPageSkin on a page, and lets the three buttons at the foot of
 * its first tab open the hero, list and dialog samples as windows.
 */
import { Vmgr } from '../../framework/view/ViewMgr';
import { DialogSample } from '../kit/DialogSample';
import { HeroSample } from '../kit/HeroSample';
import { ListSample } from '../kit/ListSample';
import { Page } from './Page';
import { WidgetPageSkin } from './WidgetPageSkin';

/** Every widget in every state. */
export class WidgetPage extends Page<typeof WidgetPageSkin> {
  static override skin = WidgetPageSkin;

  protected override addEvents(): void {
    super.addEvents();
    const { btnHero, btnList, btnDialog } = this.ui;
    this.addTouchEvent(btnHero, () => Vmgr.open(HeroSample));
    this.addTouchEvent(btnList, () => Vmgr.open(ListSample));
    this.addTouchEvent(btnDialog, () => Vmgr.open(DialogSample));
  }
}
