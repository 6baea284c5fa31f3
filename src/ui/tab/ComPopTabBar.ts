import type { Scroller } from '../../engine';
import { delayFrame } from '../../framework/event/marks';
import { Direction, EuiUtils } from '../../framework/util/EuiUtils';
import { BaseTabBar } from './BaseTabBar';
import { ComPopTabBarRender } from './ComPopTabBarRender';
import { ComPopTabBarSkin } from './tabSkins';

/** The tabs of a pop-up window: a field on paper that they share. */
export class ComPopTabBar extends BaseTabBar {
  static override skin: object = ComPopTabBarSkin;
  /** A tab is never narrower; where they do not fit, they scroll. */
  least = 142;
  protected readonly usualRow = ComPopTabBarRender;

  /** Scrolls to a tab. */
  @delayFrame(3)
  scrollTo(index: number, select = false, animate = false): void {
    if (select) this.setTabIndex(index);
    EuiUtils.scrollToIndex(this.part<Scroller>('eScr'), this.tabList, index, select, Direction.HORIZONTAL, animate);
  }

  protected override resized(): void {
    this.askCommit();
  }

  protected override commit(): void {
    super.commit();
    const { tabList } = this;
    const share = this.part<Scroller>('eScr')!.width / tabList.rows.length;
    for (let i = 0, row; (row = tabList.rowAt(i)); i++) row.width = Math.max(this.least, share);
  }
}
