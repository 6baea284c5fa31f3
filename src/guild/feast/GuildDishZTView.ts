/*
 * Puts the main pane on the theme's model, controller and rows, and trims its buttons. The static
 * initDataCC is enough for the source, since the parent's fields and static getters go through it.
 */
import { Vopen } from '../../framework/view/ViewMgr';
import { type Bound, toTheme } from './bind';
import type { Feast } from './feasts';
import { GuildDishRollNoticeZTItem } from './GuildDishRollNoticeZTItem';
import { GuildDishView } from './GuildDishView';
import { GuildDishZTItem } from './GuildDishZTItem';
import { GuildDishZTModel } from './GuildDishZTModel';

/** The same in a theme event: without tasks of its own, and its rules stand with the event. */
export class GuildDishZTView extends GuildDishView {
  static override initDataCC(): Bound {
    return toTheme();
  }

  protected override getItem(): typeof GuildDishZTItem {
    return GuildDishZTItem;
  }

  protected override getRollItem(): typeof GuildDishRollNoticeZTItem {
    return GuildDishRollNoticeZTItem;
  }

  protected override partsReady(): void {
    super.partsReady();
    const { btnTasks, btnGifts, btnRules } = this.ui;
    btnTasks.visible = btnRules.visible = false;
    // The gift button moves up from 320 to 196, into the gap left by the hidden task button.
    btnGifts.top = btnTasks.top;
  }

  protected override lead(window: Feast['windows'][keyof Feast['windows']]): void {
    const { themeact_no, tab_no, subType } = GuildDishZTModel.ins().place;
    // The ranking window needs to know which tab of which event it belongs to; the numbers are
    // read at the tap, so they are the current ones.
    if (window === 'GuildDishRankZTWin') Vopen(window, themeact_no, tab_no, subType);
    else super.lead(window);
  }
}
