/*
 * Draws one hero of a line-up by passing the server's fields to an avatar view under the names
 * which that view uses. A null entry hides the whole item.
 */
import type { launch_battle } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';

const skin = { self: { is: 'Self', width: 96, height: 96 }, hero: { is: 'AvatarItemView' } } satisfies Parts;

/** A hero of a match. */
export class AppointFightArrayHeroItem extends BaseItemRender<launch_battle.TeamHero | null, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { data, ui: { hero } } = this;
    this.visible = !!data;
    if (!data) return;
    const { hero_no: HeroNo, grade: Grade, rare: Rare, cam: Camp } = data;
    // A `cam` of 0 or none leaves the key Camp out altogether.
    hero.data = { HeroNo, Grade, Rare, ...(Camp && { Camp }) };
  }
}
