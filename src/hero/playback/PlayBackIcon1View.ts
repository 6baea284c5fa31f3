/*
 * Draws one slot that is either vacant, with a faint plus, or filled with a hero's head. Slot and
 * plus stay as they are; `dataChanged` just shows or hides the head, and null data hides it.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { HeroItemInfo } from '../../records/HeroItemInfo';

const skin = {
  self: { is: 'Self', width: 96, height: 96, childrenTouchable: false },
  imgBack: { is: 'Picture', width: 96, height: 96, source: 'kit/slot' },
  imgPlus: { is: 'Picture', midX: 0, midY: 0, source: 'kit/plus', alpha: 0.5 },
  heroItem: { is: 'AvatarItemView' },
} satisfies Parts;

/** A place for somebody who is given back. */
export class PlayBackIcon1View extends BaseItemRender<HeroItemInfo | null, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { heroItem } = this.ui;
    heroItem.visible = !!this.data;
    heroItem.data = this.data;
  }
}
