import { type Parts, Tween } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../records/PropItemInfo';
import { onPicture } from '../../ui/kit/look';

/** How a wish hangs there. */
export type WishState = 'bare' | 'made' | 'granted';

export interface Wish {
  index: number;
  item: PropItemInfo | undefined;
  state: WishState;
  /** Does a tap wish for it, or take it? Otherwise it tells what it is. */
  canTap: boolean;
  /** The first that can be wished for. */
  isNext: boolean;
}

const SWAY = 1100;

const skin = {
  self: { is: 'Self', width: 132, height: 190, anchorX: 66, anchorY: 0 },
  imgCard: { is: 'Picture', width: 132, height: 190, source: 'festival_wish_bare_png' },
  item: { is: 'BasePropItem', midX: 0, top: 42, scale: 0.86 },
  labState: { is: 'Label', ...onPicture.strong, size: 20, midX: 0, top: 122 },
  imgRed: { is: 'RedDot', right: 4, top: 26 },
} satisfies Parts;

/** A wish on the tree: a card of bare wood, red once it is made, golden when it has come true. */
export class WishCard extends BaseItemRender<Wish, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgCard, item, labState, imgRed } = this.ui, { state, item: info, canTap, isNext } = this.data;
    // festival_wish_{bare,made,granted}_png
    imgCard.source = `festival_wish_${state}_png`;
    item.data = info;
    imgRed.visible = isNext;
    item.touchable = item.childrenTouchable = !canTap;
    labState.text = info ? PropItemInfo.getPropData(info).name : '';
    Tween.stop(this);
    this.rotation = 0;
    if (state === 'bare') return;
    const sway = Tween.of(this, { loop: true });
    for (const rotation of [2.4, -2.4]) sway.to({ rotation }, SWAY, 'sineInOut');
  }

  protected override leftStage(): void {
    super.leftStage();
    Tween.stop(this);
  }
}
