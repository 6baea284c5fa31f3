import { type Group, Tween } from '../../engine';
import { BaseTabBar } from './BaseTabBar';
import { CommonTabBarRender } from './CommonTabBarRender';
import { ComTabBarSkin } from './tabSkins';

const GLIDE = 500;

/** Tabs over a scene or on paper, with a line that glides to the chosen one. */
export class CommonTabBar extends BaseTabBar {
  static override skin: object = ComTabBarSkin;
  protected readonly usualRow = CommonTabBarRender;

  override setTabIndex(index: number): void {
    super.setTabIndex(index);
    Tween.stop(this.grpLine);
    this.grpLine.x = this.placeOf(index);
  }

  /** As `setTabIndex`, but the line glides. */
  setTabIndex1(index: number): void {
    super.setTabIndex(index);
    Tween.stop(this.grpLine);
    Tween.of(this.grpLine).to({ x: this.placeOf(index) }, GLIDE, 'circOut');
  }

  setLineWidth(width = 98): void {
    this.grpLine.width = width;
  }

  protected override turnTo(index: number): void {
    this.setTabIndex1(index);
  }

  private get grpLine(): Group {
    return this.part<Group>('grpLine')!;
  }

  /** Where the line lies in the middle of a tab. */
  private placeOf(index: number): number {
    const { width } = this.grpLine;
    const tab = this.getTabItem(index)?.width ?? width;
    return tab * index + (tab - width) / 2;
  }
}
