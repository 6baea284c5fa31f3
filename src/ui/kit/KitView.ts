/*
 * Fills the window from `KitSkin` and lets the tabs and `open` both change pages through `turn`.
 */
import { utilHooks } from '../../framework/util/utilHooks';
import { BaseWin } from '../../framework/view/BaseWin';
import { KitSkin } from './KitSkin';

/** Shows all pieces of the kit in every form, page by page. */
export class KitView extends BaseWin<typeof KitSkin> {
  static override skin = KitSkin;

  override open(page = 0): void {
    const { tabs } = this.ui;
    this.addEUIEvent(tabs, 'selected', () => this.turn(tabs.selectedIndex));
    // 3661 seconds are one hour, one minute and one second.
    this.ui.count.until(utilHooks.serverTime() + 3661);
    this.turn(page);
  }

  /**
   * Pages count from 0; any index beyond 2 hides all three groups.
   */
  private turn(page: number) {
    this.ui.tabs.selectedIndex = page;
    [this.ui.buttons, this.ui.values, this.ui.frames].forEach((group, i) => (group.visible = i === page));
  }
}
