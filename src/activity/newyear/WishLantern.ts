import { type Parts, Tween } from '../../engine';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPicture } from '../../ui/kit/look';

/** What somebody has wished for. */
export interface Wish {
  readonly name: string;
  readonly wish_str: string;
  readonly isOwn?: boolean;
}

/** So much of a wish stands below its lantern. */
const SHOWN = 36;
const SWAY = 2400;

const skin = {
  self: { is: 'Self', width: 228, height: 196, childrenTouchable: false },
  imgGlow: { is: 'Picture', midX: 0, top: -24, width: 190, height: 190, source: 'kit/glow', visible: false },
  imgLantern: { is: 'Picture', x: 114, y: 8, anchorX: 50, width: 100, height: 130 },
  labWish: { is: 'Label', ...onPicture.note, size: 20, midX: 0, top: 138, width: 228, alignX: 'middle' },
} satisfies Parts;

/** A lantern that carries a wish into the sky. A tap lets it be read. */
export class WishLantern extends BaseItemRender<Wish, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgGlow, imgLantern, labWish } = this.ui, { name, wish_str, isOwn = false } = this.data;
    imgLantern.source = isOwn ? 'wish_lantern_1_png' : name.length % 2 ? 'wish_lantern_2_png' : 'wish_lantern_3_png';
    imgGlow.visible = isOwn;
    // Players' words are no styled text.
    const start = StringUtils.cutOutString(wish_str, SHOWN);
    labWish.text = start === wish_str ? start : `${start}…`;
    Tween.stop(imgLantern);
    imgLantern.rotation = -4;
    Tween.of(imgLantern, { loop: true }).to({ rotation: 4 }, SWAY, 'sineInOut').to({ rotation: -4 }, SWAY, 'sineInOut');
  }

  protected override leftStage(): void {
    super.leftStage();
    Tween.stop(this);
    Tween.stop(this.ui.imgLantern);
  }
}
