/*
 * Draws one entry in a list of areas: the common box tab in a size of its own, with the area's
 * name written in whenever the data changes.
 */
import { type Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { fitWords } from '../../ui/kit/fitWords';
import { boxTab } from '../../ui/kit/tabSkin';
import type { Area } from '../enter/LoginModel';

const skin = { ...boxTab, self: { is: 'Self', width: 158, height: 64 } } satisfies Parts;

/** A group of servers, or the player's own. */
export class AreaItem extends BaseItemRender<Area, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.ui.label.text = this.data.areaName;
    // Both come with the common tab skin; an area uses neither.
    this.ui.imgLock.visible = this.ui.imgRed.visible = false;
    fitWords(this.ui.label, 26, 140, 52);
  }
}
