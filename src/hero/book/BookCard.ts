/*
 * Draws one handbook entry as an avatar card, in full colour for a hero the player has and faded
 * for one he lacks.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import type { BookEntry } from '../HeroBook';

const skin = {
  self: { is: 'Self', width: 150, height: 210, childrenTouchable: false },
  card: { is: 'AvatarItemView1' },
} satisfies Parts;

/** A hero of the handbook as he comes. */
export class BookCard extends BaseItemRender<BookEntry, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { card } = this.ui;
    card.data = HeroItemInfo.getHeroItemData(this.data.heroNo);
    // Grey and alpha are written on each change of data, so a card that goes from a missing hero
    // to an owned one gets its full look back.
    card.greyed = !this.data.isHas;
    card.alpha = this.data.isHas ? 1 : 0.75;
  }
}
