/*
 * Draws one card of the skin carousel and lets the carousel mark and scale it. dataChanged fills
 * the card from its entry and the hero and skin tables, while setSeleced and setScale change only
 * the frame and the size, without new data. The red point is refreshed on its own when the hero
 * store reports a change. A subclass switches it off through showsRed.
 */
import { type Parts, Tween, type Visual } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onPicture } from '../../ui/kit/look';
import { HeroModel } from '../HeroModel';
import { type SkinState, SkinType } from './skinTypes';

/** A skin in the carousel. */
export interface CarouselEntry {
  info: SkinState;
  heroNo: number;
  /** It is the chosen one. */
  isSeled: boolean;
  /** The hero's own look. */
  isDefault: boolean;
}

/**
 * The container is anchored at half of this, 90.5 and 118, so a card grows and shrinks around its
 * middle.
 */
export const ITEM = { width: 181, height: 236 } as const;

const skin = {
  self: { is: 'Self', ...ITEM },
  container: {
    is: 'Group', x: ITEM.width / 2, y: ITEM.height / 2, anchorX: ITEM.width / 2, anchorY: ITEM.height / 2, ...ITEM, parts: {
      imgBack: { is: 'Picture', ...full, source: 'kit/ink' },
      imgAvatar: { is: 'Picture', left: 4, right: 4, top: -4, height: 214 },
      imgMask: { is: 'Plate', left: 6, right: 6, top: 6, bottom: 6, colour: 0x0d0a1c, alpha: 0.55 },
      imgShade: { is: 'Plate', left: 6, right: 6, bottom: 6, height: 62, colour: 0x0d0a1c, alpha: 0.6 },
      imgSel: { is: 'Picture', left: -4, right: -4, top: -4, bottom: -4, source: 'kit/card-frame' },
      nameLabel: { is: 'Label', ...onPicture.strong, midX: 0, bottom: 36 },
      txtGetWay: { is: 'Label', ...onPicture.note, size: 20, midX: 0, bottom: 10 },
      imgState: { is: 'Picture', left: 8, top: 10, scale: 0.6 },
      imgRed: { is: 'RedDot', right: -4, top: -4 },
    },
  },
} satisfies Parts;

const WORN = 'img_pifu_syz_ysz_png';
const MISSING = 'img_pifu_wjh_ysz_png';
/**
 * Milliseconds for a change of size.
 */
const GROW = 100;
/** Smaller steps need no movement of their own. */
const STEP = 0.03;

/** A skin in the carousel: its picture, its name, and whether the player has it. */
export class FashionAvatarItem extends BaseItemRender<CarouselEntry, typeof skin> {
  static override skin: object = skin;
  protected readonly showsRed: boolean = true;

  setSeleced(on: boolean): void {
    this.ui.imgSel.visible = on;
  }

  setScale(scale: number): void {
    const { container } = this.ui;
    // An earlier movement has to stop first, or it would go on pulling the card towards its old
    // size.
    Tween.stop(container);
    // From 0.98 to 1 the step is 0.02 and is set at once; from 0.8 to 1 it is 0.2 and is animated.
    if (Math.abs(container.scale - scale) < STEP) container.scale = scale;
    else Tween.of(container).to({ scale }, GROW, 'sineOut');
  }

  protected override addEvents(): void {
    this.refreshOn(this.showRed, HeroModel.ins().postHeroFashion);
  }

  protected override dataChanged(): void {
    const { info: { fashion_no, type }, heroNo, isSeled } = this.data;
    const { imgAvatar, nameLabel, txtGetWay, imgState, imgMask } = this.ui;
    const hero = Conf.HeroData[heroNo], row = Conf.FashionData[heroNo]?.[fashion_no];
    // An unknown hero leaves the picture empty instead of failing on Paint.
    imgAvatar.source = hero ? PathUtil.getHeroSkinPaintPath(hero.Paint, fashion_no) : null;
    // Skin 0 is the hero's own look, so it bears the hero's name and the default label in place of
    // a way to get it.
    nameLabel.text = (fashion_no ? row?.FashionName : hero?.Name) ?? '';
    txtGetWay.text = fashion_no ? (row?.GetWayDesc ?? '') : Lang.DEFAULT;
    imgState.source = type === SkinType.WORN ? WORN : type === SkinType.MISSING ? MISSING : null;
    imgMask.visible = type === SkinType.MISSING;
    // A skin the player lacks takes no taps, neither on the card nor on its parts.
    this.touchable = this.childrenTouchable = type !== SkinType.MISSING;
    this.setSeleced(isSeled);
    this.showRed();
  }

  /**
   * RED stands below the class; that works because it is read only when this method runs, after
   * the module has loaded.
   */
  private showRed() {
    const { heroNo, info } = this.data;
    (this.ui.imgRed as Visual).visible = this.showsRed && HeroModel.ins().getRedPoint(RED, heroNo, info.fashion_no);
  }
}

/** Where the hero store keeps the red points of skins. */
const RED = 7;
