import { TipWin } from '../../../bag/TipWin';
import type { WornPlace } from '../../../hero/collection/others/OthersPlace';
import { placesOf } from '../../../hero/collection/others/placesOf';
import type { OtherHero } from '../../../social/information/OtherHero';
import { DUHeroPane, sidesSkin } from './DUHeroPane';

/** What the hero of the dream wears on a page; it can only be looked at. */
export abstract class DUWornPane extends DUHeroPane<WornPlace> {
  static override skin: object = sidesSkin('OthersPlace');
  /** The page by the number of its tab. */
  protected abstract readonly page: number;

  protected override addEvents(): void {
    // To the tip it is nobody's: there is nothing to be done with it.
    this.addTouchList(this.ui.list, ({ item: { piece } }) => piece && TipWin.showItemTips({ ...piece, Id: 0, WearId: '' }, false));
  }

  protected override places(hero: OtherHero): readonly WornPlace[] {
    return placesOf[this.page]!(hero);
  }
}
