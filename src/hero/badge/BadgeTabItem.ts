/*
 * Adds the red mark to a tab of the badge window, read by tab number from the model's postTabRed()
 * result.
 */
import type { KitTab } from '../../ui/kit/Tabs';
import { Tab } from '../../ui/kit/Tab';
import { navTab } from '../../ui/kit/tabSkin';
import { BadgeModel } from './BadgeModel';

/**
 * These numbers are also places in the array that postTabRed() returns, so both must keep the same
 * order. Place 2, the atlas, is false there and brings no mark.
 */
export const BadgeTab = { BADGES: 0, DEBRIS: 1, ATLAS: 2, WORKSHOP: 3 } as const;

export interface BadgeTabEntry extends KitTab {
  tabType: number;
}

/** Leads to one of the pages of the badge window. */
export class BadgeTabItem extends Tab {
  static override skin: object = navTab;

  protected override isRed(): boolean {
    return BadgeModel.ins().getRedPoint(3, (this.data as BadgeTabEntry).tabType);
  }

  protected override addEvents(): void {
    this.refreshOn(this.updateRP, BadgeModel.ins().postTabRed);
  }
}
