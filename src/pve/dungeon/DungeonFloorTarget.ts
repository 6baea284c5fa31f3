/*
 * Draws one candidate for an item by handing its `head` to the head view, while the skin's
 * `selected` state shows the frame.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { Target } from './DungeonFloorUseItemPopView';

/**
 * The head takes no touches, so a tap reaches the row itself.
 */
const skin = {
  self: { is: 'Self', width: 96, height: 122 },
  imgChosen: { is: 'Picture', left: -8, right: -8, top: -8, height: 112, source: 'kit/chosen', visible: false, in: { selected: { visible: true } } },
  head: { is: 'DungeonFloorHeadWithRageItem', touchable: false },
} satisfies Parts<'selected'>;

/** Somebody whom an item can be used on. */
export class DungeonFloorTarget extends BaseItemRender<Target, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.ui.head.data = this.data.head;
  }
}
