/*
 * Draws one cell of the list of the player's own heroes: the avatar, and a badge over its lower
 * edge while that hero is lent.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { HeroItemInfo } from '../../records/HeroItemInfo';

const skin = {
  self: { is: 'Self', width: 100, height: 104 },
  head: { is: 'AvatarItemView', midX: 0, midY: 0 },
  imgLent: { is: 'Badge', colour: 'green', midX: 0, bottom: -2, text: '已借出' },
} satisfies Parts;

interface OwnHero {
  readonly hero: HeroItemInfo;
  /**
   * Worked out by the pane that fills the list, which compares the hero's Id with aideHero.
   */
  readonly isLent: boolean;
}

/** A hero whom the player can lend. */
export class EndLessSupportOwnItem extends BaseItemRender<OwnHero, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.ui.head.data = this.data.hero;
    this.ui.imgLent.visible = this.data.isLent;
  }
}
