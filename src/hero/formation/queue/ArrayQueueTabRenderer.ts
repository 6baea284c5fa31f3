/*
 * Draws the tab of one team, with a picture chosen by the team's number and by whether the tab is
 * selected, and a red dot taken from the data.
 */
import type { Parts } from '../../../engine';
import { full } from '../../../ui/kit/look';
import { SoundTabItemRender } from '../../../ui/tab/SoundTabItemRender';

/** The tab of one of several teams. */
export interface TeamTab {
  /** Counted from 1. */
  readonly teamNo: number;
  /** Its line-up lacks something that the player has. */
  readonly isRed: boolean;
}

export const ArrayTabRenderSkin = {
  self: { is: 'Self', width: 80, height: 46 },
  imgTeam: { is: 'Picture', ...full },
  imgRed: { is: 'RedDot', right: -4, top: -6 },
} satisfies Parts;

export class ArrayQueueTabRenderer extends SoundTabItemRender<TeamTab, typeof ArrayTabRenderSkin> {
  static override skin: object = ArrayTabRenderSkin;

  /**
   * The picture depends on the data too, so a row that gets another team must redraw its state.
   */
  protected override dataChanged(): void {
    this.invalidateState();
    this.ui.imgRed.visible = this.data.isRed;
  }

  /**
   * Without data there is no number for the picture's name; `dataChanged` calls this again once
   * there is.
   */
  protected override invalidateState(): void {
    // img_zhandhoubuzheng_biandui{,xuanzhon}{1..5}_png
    if (this.data) this.ui.imgTeam.source = `img_zhandhoubuzheng_biandui${this.selected ? 'xuanzhon' : ''}${this.data.teamNo}_png`;
  }
}
