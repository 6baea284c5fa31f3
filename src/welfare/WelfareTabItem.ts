/*
 * Draws one row of the window's tab list: icon, name and red point of a page. The list sets the
 * data, and a tap hands that page to the callback given through setClickEvent.
 */
import { BaseItemRender } from '../framework/view/BaseItemRender';
import { RedPointModel } from '../role/RedPointModel';
import { fitWords } from '../ui/kit/fitWords';
import { navTab } from '../ui/kit/tabSkin';
import { WelfareHelp, type WelfareRow } from './WelfareHelp';

/** The tab of a page of welfare. */
export class WelfareTabItem extends BaseItemRender<WelfareRow, typeof navTab> {
  static override skin: object = navTab;
  private clicked: ((row: WelfareRow) => void) | null = null;

  setClickEvent(clicked: (row: WelfareRow) => void): void {
    this.clicked = clicked;
  }

  protected override addEvents(): void {
    const red = RedPointModel.ins();
    // Reads the data at the tap, so a row that was given another page reports the new one.
    this.addTouchEvent(this, () => this.clicked?.(this.data));
    this.refreshOn(this.updateRP, red.postServerRPUpdate, red.postNewFuncRPUpdate);
  }

  protected override dataChanged(): void {
    const { icon, label, imgLock } = this.ui, { Name, Icon } = this.data;
    icon.source = `icon/funcicons/${Icon}.png`;
    label.text = Name;
    fitWords(label, 24, this.width - 4, 34);
    imgLock.visible = false;
    // The red point belongs to the page, so it must follow the data without waiting for news.
    this.updateRP();
  }

  private updateRP() {
    this.ui.imgRed.visible = WelfareHelp.isRed(this.data);
  }
}
