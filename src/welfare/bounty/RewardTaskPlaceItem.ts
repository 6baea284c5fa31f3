/*
 * Draws one slot as an empty frame with a plus, and lays the hero's avatar over it as soon as the
 * data is a hero.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { HeroItemInfo } from '../../records/HeroItemInfo';

const skin = {
  self: { is: 'Self', width: 104, height: 104, childrenTouchable: false },
  imgPlace: { is: 'Picture', width: 104, height: 104, source: 'kit/slot' },
  imgPlus: { is: 'Picture', midX: 0, midY: 0, width: 40, height: 40, source: 'kit/plus', alpha: 0.7 },
  hero: { is: 'AvatarItemView', x: 4, y: 4 },
} satisfies Parts;

/** A place for a hero who goes out. */
export class RewardTaskPlaceItem extends BaseItemRender<HeroItemInfo | null, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { hero } = this.ui;
    hero.visible = !!this.data;
    // Null never reaches the avatar from here: it is hidden instead, and the slot and plus show
    // again.
    if (this.data) hero.data = this.data;
  }
}
