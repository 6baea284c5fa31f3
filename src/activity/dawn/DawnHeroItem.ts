/*
 * Shows a lent hero's head with his career written beneath it, passing the data on to two smaller
 * items.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { OtherHero } from '../../social/information/OtherHero';

const skin = {
  self: { is: 'Self', width: 112, height: 144, childrenTouchable: false },
  head: { is: 'AvatarItemView', midX: 0, top: 0 },
  type: { is: 'DUHeroHeadTypeItem', midX: 0, bottom: 0 },
} satisfies Parts;

/** A hero whom the dream lends, and what he is there for. */
export class DawnHeroItem extends BaseItemRender<OtherHero, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // One number picks both word and ground: career 2 takes HERO_CAREER2 and ground 2. Without a
    // config it is 1; a number beyond 4 leaves the word empty.
    const { head, type } = this.ui, bg = this.data.config?.Career ?? 1;
    head.data = this.data;
    type.data = { text: [Lang.HERO_CAREER1, Lang.HERO_CAREER2, Lang.HERO_CAREER3, Lang.HERO_CAREER4][bg - 1] ?? '', bg };
  }
}
