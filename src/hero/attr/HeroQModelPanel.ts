/*
 * Shows a hero's model in a panel at the left edge that a tap on its arrow slides in or out.
 * initHero sets the model, the place and the arrow at once; moveTo later changes place and arrow
 * by a tween. The sign of x is the only record of whether the panel is in or out.
 */
import { type Parts, Tween } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseView } from '../../framework/view/BaseView';
import { onPicture } from '../../ui/kit/look';

const SLIDE = 300;
const SIZE = 0.62;

const skin = {
  self: { is: 'Self', width: 170, height: 190 },
  imgBack: { is: 'Picture', left: -20, right: 0, top: 0, bottom: 0, source: 'kit/ink', alpha: 0.8 },
  imgLight: { is: 'Picture', midX: 0, midY: 0, width: 230, height: 230, source: 'kit/glow', alpha: 0.5 },
  grp_eff: { is: 'Group', left: 0, top: 0, width: 170, height: 190 },
  labWhat: { is: 'Label', ...onPicture.note, size: 20, midX: 0, bottom: 6, text: '战斗形象' },
  btnArrow: {
    is: 'Group', right: -52, midY: 0, width: 64, height: 80, touchable: true, childrenTouchable: false, parts: {
      img_arrow: { is: 'Picture', x: 32, y: 40, anchorX: 14, anchorY: 15, width: 28, height: 30, source: 'kit/arrow-left' },
    },
  },
} satisfies Parts;

/** A small model of a hero that slides in from the left edge. */
export class HeroQModelPanel extends BaseView<typeof skin> {
  static override skin: object = skin;
  private _db: BaseUIEntity | null = null;

  initHero(heroNo: number, fashionNo = 0, shown = true): void {
    const { grp_eff } = this.ui;
    const name = CommonUtils.getHeroModelByNo(heroNo, fashionNo);
    const isIn = shown && !!name;
    // Without a model name the panel is hidden, and the return below comes before the model is
    // touched.
    this.visible = !!name;
    this.x = isIn ? 0 : -this.width;
    this.setScaleX(isIn ? 1 : -1);
    if (!name) return;
    // The model is made once, at 85 and 160 in its group, and later only given a new name, so that
    // no second one piles up.
    if (this._db) this._db.refresh(name);
    else this._db = createDB(name, Math.floor(grp_eff.width / 2), grp_eff.height - 30, grp_eff, SIZE, SIZE);
  }

  /** In, or out again. */
  moveTo(): void {
    // Any negative x counts as out, so a tap in mid-slide sends the panel in, whichever way it was
    // going.
    const isOut = this.x < 0;
    Tween.stop(this);
    Tween.of(this).to({ x: isOut ? 0 : -this.width }, SLIDE).call(() => this.setScaleX(isOut ? 1 : -1));
  }

  /** Turns the arrow. */
  setScaleX(scale: number): void {
    this.ui.img_arrow.mirrored = scale < 0;
  }

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnArrow, this.moveTo);
  }
}
