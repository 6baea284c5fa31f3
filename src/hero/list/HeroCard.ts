/*
 * Adds red points to the tall card, after each fill and whenever heroes or fashions report a
 * change.
 */
import { AvatarItemView1 } from './AvatarItemView1';
import { HeroModel } from '../HeroModel';

/** A hero of the player's list. */
export class HeroCard extends AvatarItemView1 {
  protected override dataChanged(): void {
    super.dataChanged();
    // Has to follow the inherited fill, which clears the red mark.
    this.updateRp();
  }

  protected override addEvents(): void {
    super.addEvents();
    this.refreshOn(this.updateRp, HeroModel.ins().postHeroBagSlot, 'HeroModel.postHeroFashion');
  }
}
