/*
 * A card in the atlas grid, drawn from one entry: frame and ground by rarity, the creature's
 * picture, its name, its stars and a red dot. A card counts as owned from its first active star;
 * until then a veil lies over it and the stars are hidden. The card handles no taps itself, as the
 * page's list opens the details.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { PathUtil } from '../../../framework/util/PathUtil';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { ItemRendererEffect } from '../../../ui/item/ItemRendererEffect';
import { full, onPicture } from '../../../ui/kit/look';
import { type AtlasEntry, SpiritHelper } from '../SpiritHelper';

const star = { is: 'Picture', width: 30, height: 30, source: 'kit/star-on' } as const;

/**
 * The card is touchable and its children aren't, so a tap anywhere on it counts for the row as a
 * whole.
 */
export const AtlasItemSkin = {
  self: { is: 'Self', width: 210, height: 290, touchable: true, childrenTouchable: false },
  imgBg: { is: 'Picture', ...full },
  imgMask: { is: 'Picture', ...full, source: 'spirit_atlas_mask_png' },
  imgDraw: { is: 'Picture', midX: 0, top: 30, width: 190, height: 190 },
  imgGrey: { is: 'Picture', ...full, source: 'spirit_atlas_veil_png' },
  imgPerfect: { is: 'Badge', left: 12, top: 12, text: '至尊' },
  labName: { is: 'Label', ...onPicture.strong, midX: 0, bottom: 46 },
  grpStar: {
    is: 'Group', midX: 0, bottom: 14, row: { gap: -4 }, parts: { star1: star, star2: star, star3: star, star4: star, star5: star, star6: star },
  },
  imgFrame: { is: 'Picture', ...full },
  imgRed: { is: 'RedDot', right: 4, top: 2 },
} satisfies Parts;

/** The card of a creature. */
export class AtlasItemView extends BaseItemRender<AtlasEntry, typeof AtlasItemSkin> {
  static override skin: object = AtlasItemSkin;

  protected override dataChanged(): void {
    const { imgBg, imgMask, imgDraw, imgGrey, imgPerfect, labName, grpStar, imgFrame, imgRed } = this.ui;
    const { ItemNo, SubKind, Star, IsRed } = this.data, rare = SpiritHelper.getEggItemRare(ItemNo), isOwned = Star > 0;
    labName.text = Conf.ItemData[ItemNo]?.ItemName ?? '';
    // spirit_atlas_frame{,_bg}{1..3}_png
    imgBg.source = `spirit_atlas_frame_bg${rare}_png`;
    imgFrame.source = `spirit_atlas_frame${rare}_png`;
    imgDraw.source = PathUtil.getSpititDraw(SubKind);
    // The mask picture isn't decoration here but the shape that the creature's picture is clipped
    // to.
    imgDraw.clip = imgMask;
    imgPerfect.visible = SpiritHelper.getSpiritIsHighest(ItemNo);
    // The badge stays visible on a card that isn't owned, but in grey like the rest, so the player
    // can see which creatures are the highest.
    imgPerfect.greyed = imgGrey.visible = !isOwned;
    grpStar.visible = isOwned;
    for (let i = 0; i < grpStar.count; i++) {
      const one = grpStar.at(i)!;
      // Star 2 keeps the first two of six; the others also leave the layout, which keeps the row
      // centred.
      one.visible = one.inLayout = i < Star;
    }
    // Independent of being owned: a card with no active star can be veiled and carry the dot at
    // once, when its first star is ready.
    imgRed.visible = !!IsRed;
    ItemRendererEffect.pullDownAuto(this);
  }
}
