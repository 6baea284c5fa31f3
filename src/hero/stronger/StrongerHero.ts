/*
 * Draws one hero of the line-up as a small avatar, with a light behind it while the row is
 * selected.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { full } from '../../ui/kit/look';

/**
 * The children take no touches, so a tap on the avatar counts for the row and the list can report
 * the choice.
 */
const skin = {
  self: { is: 'Self', width: 98, height: 108, childrenTouchable: false },
  imgLight: { is: 'Picture', ...full, source: 'kit/row-own', visible: false, in: { selected: { visible: true } } },
  head: { is: 'AvatarItemView', midX: 0, midY: 0, scale: 0.88 },
} satisfies Parts<'selected'>;

/** A hero of the line-up, to be chosen. */
export class StrongerHero extends BaseItemRender<HeroItemInfo, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.ui.head.data = this.data;
  }
}
