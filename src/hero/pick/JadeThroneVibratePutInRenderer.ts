/*
 * Shows one hero's avatar as a row and frames it when he is chosen. The hero arrives as the row's
 * data, while the choice is kept apart from it as the skin state.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { HeroItemInfo } from '../../records/HeroItemInfo';

const skin = {
  self: { is: 'Self', width: 104, height: 104, childrenTouchable: false },
  heroItem: { is: 'AvatarItemView', x: 4, y: 4 },
  imgDown: { is: 'Picture', width: 104, height: 104, source: 'kit/chosen', visible: false, in: { down: { visible: true }, up: { visible: false } } },
} satisfies Parts<'up' | 'down'>;

/** A hero among whom one is chosen. */
export class JadeThroneVibratePutInRenderer extends BaseItemRender<HeroItemInfo, typeof skin> {
  static override skin: object = skin;

  setSelected(on: boolean): void {
    // The picture follows from the `in` table of imgDown, so nothing else has to be switched here.
    this.state = on ? 'down' : 'up';
  }

  protected override dataChanged(): void {
    this.ui.heroItem.data = this.data;
  }
}
