/*
 * Draws one row of the lobby's list of heroes for hire: a portrait without its level, a badge over
 * it, and a tap that opens the offers for that hero number.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import type { MercenaryHeroData } from './MercenaryHeroData';

const MercenaryHeroItemSkin = {
  self: { is: 'Self', width: 96, height: 96, touchable: true },
  avatar: { is: 'AvatarItemView' },
  imgChoose: { is: 'Badge', colour: 'green', midX: 0, midY: 0, text: '已申请' },
} satisfies Parts;

/** A hero whom others lend. A tap shows who they are. */
export class MercenaryHeroRender extends BaseItemRender<MercenaryHeroData, typeof MercenaryHeroItemSkin> {
  static override skin: object = MercenaryHeroItemSkin;

  protected override addEvents(): void {
    this.addTouchEvent(this, () => Vopen('ApplyBorrowHeroView', this.data.HeroNo));
  }

  protected override dataChanged(): void {
    const { avatar, imgChoose } = this.ui;
    avatar.data = this.data;
    avatar.heroLvLabVisibel = false;
    // The model's markApplied sets apply to 1 or back to 0, and the badge shows for 1 alone.
    imgChoose.visible = this.data.apply === 1;
  }
}
