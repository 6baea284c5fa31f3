/*
 * Draws one row of a list as a hero's head with a line of text under it. The row's data goes to
 * the head unchanged, while the text takes its number from the row's place in the list.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { HeroHead } from '../../ui/head/HeroHead';
import { onInk } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 132, height: 140, childrenTouchable: false },
  head: { is: 'AvatarItemView', midX: 0, top: 0 },
  labTeam: { is: 'Label', ...onInk.note, midX: 0, top: 104 },
} satisfies Parts;

/** Who leads the enemies of a team. */
export class ForeignLeaderItem extends BaseItemRender<HeroHead, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.ui.head.data = this.data;
    // itemIndex counts from 0, so the first row passes 1 on.
    this.ui.labTeam.text = StringUtils.format(Lang.FOREIGN_AGAINST, CommonUtils.transNumToCHN(this.itemIndex + 1));
  }
}
