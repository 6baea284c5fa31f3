/*
 * Shows one hero full screen with his picture, name, rank and home, and plays an entrance. open
 * looks the hero up in the configuration, fills the parts, and starts drawing, voice and tween.
 * The isNew flag adds the description, the badge and the star landing, and it holds back closing.
 * _canClose links the two ends: the tween's last step sets it, and the tap handler reads it.
 * Closing reports the end of the card to TavernModel.
 */
import { type Parts, type Picture, Tween } from '../engine';
import type { BaseUIEntity } from '../framework/anim/BaseUIEntity';
import { Conf } from '../framework/config/Conf';
import { Lang } from '../framework/config/Lang';
import { call } from '../framework/event/features';
import { SoundMgr } from '../framework/sound/SoundMgr';
import { ColorUtil } from '../framework/util/ColorUtil';
import { BaseEuiView } from '../framework/view/BaseEuiView';
import { HeroHelper, type heroicPainting } from '../hero/HeroHelper';
import { HeroConfigsHelper } from '../records/HeroConfigsHelper';
import { arriveNow, landInTurn } from '../ui/kit/arriveNow';
import { full, onPicture } from '../ui/kit/look';

/** The hero whom a card shows. */
export interface HeroCard {
  HeroNo: number;
  /**
   * Missing or 0 means the rarity from the hero's configuration.
   */
  Rare?: number;
  FashionNo?: number;
}

/** Where he stands, from the lower edge of the screen, and where one stands in the picture of his home. */
const FEET = 440;
/**
 * The background hangs FEET - GROUND = 440 - 890 = -450 below the screen, which brings its point
 * at 890 up to 440, where the hero's feet are. Change the two together with the picture.
 */
const GROUND = 890;
const STARS = 150;
const mark = { width: 52, height: 52 } as const;

/**
 * The anchor of imgRays is half its size, 550 of 1100, so it turns around its own middle.
 */
const skin = {
  rect: { is: 'Plate', ...full, colour: 0x1b2047 },
  imgBack: { is: 'Picture', midX: 0, bottom: FEET - GROUND, width: 900, height: 1950 },
  imgRays: { is: 'Picture', midX: 0, bottom: FEET - 330, width: 1100, height: 1100, anchorX: 550, anchorY: 550, source: 'kit/rays', alpha: 0.8 },
  air: { is: 'HeroAir', left: 0, right: 0, top: 0, bottom: FEET },
  grpPaint: { is: 'Group', midX: 0, bottom: FEET },
  imgNewHero: { is: 'Badge', midX: 0, top: 130, scale: 1.6, text: '新英雄', visible: false },
  band: { is: 'Ink', left: 20, right: 20, bottom: 56, height: 310, alpha: 0.9 },
  grpOther: {
    is: 'Group', midX: 0, bottom: 66, height: 290, column: { gap: 12, alignX: 'middle', alignY: 'middle' }, parts: {
      grpName: {
        is: 'Group', row: { gap: 12, alignY: 'middle' }, parts: {
          imgCamp: { is: 'Picture', ...mark },
          lblName: { is: 'Label', ...onPicture.title, size: 52 },
          imgCareer: { is: 'Picture', ...mark },
        },
      },
      grpRare: {
        is: 'Group', row: { gap: 14, alignY: 'middle' }, parts: {
          lblRare: { is: 'Label', ...onPicture.title, size: 36 },
          stars: { is: 'Stars', size: 48 },
        },
      },
      lblLocation: { is: 'Label', ...onPicture.body, maxWidth: 600, alignX: 'middle', lineGap: 6 },
      lblClose: { is: 'Label', ...onPicture.note },
    },
  },
} satisfies Parts;

/** Presents a hero who has just joined, at his home. A tap goes on, once he can be seen; one who is known is brief. */
export class HeroCardView extends BaseEuiView<typeof skin> implements heroicPainting {
  static override skin = skin;
  static override readonly openLevel = 3;
  /**
   * Together with img_draw this fulfils heroicPainting, as the view hands itself to heroDrawing.
   */
  dbBody: BaseUIEntity[] = [];
  img_draw: Picture | null = null;
  private _canClose = false;

  override initUI(): void {
    super.initUI();
    const { lblClose, imgRays } = this.ui;
    lblClose.text = Lang.CLOSE_EMPTY_TIPS;
    // Taps before the entrance is over are swallowed, so a new hero cannot be skipped by a hasty
    // one.
    this.addTouchEvent(this, () => this._canClose && this.closeSelf());
    Tween.of(imgRays, { loop: true }).set({ rotation: 0 }).to({ rotation: 360 }, 40000);
  }

  override open({ HeroNo, FashionNo = 0, Rare }: HeroCard, isNew = false): void {
    super.open();
    const row = Conf.HeroData[HeroNo];
    // An unknown hero number closes the card before anything is drawn.
    if (!row) return this.closeSelf();
    const { grpPaint, grpOther, imgBack, imgNewHero, imgCamp, imgCareer, air, lblName, lblLocation } = this.ui;
    imgBack.source = HeroHelper.getHeroBg(HeroNo, FashionNo);
    air.camp = row.Camp;
    lblName.text = row.Name;
    lblLocation.text = isNew ? (row.Info ?? '') : '';
    // Taken out of the column for a known hero, so no gap stays where the description would be.
    lblLocation.inLayout = isNew;
    imgCamp.source = `com_camp_${row.Camp}_png`;
    imgCareer.source = `com_career_${row.Career}_png`;
    imgNewHero.visible = isNew;
    this.showRank(Rare || row.Rare, row.Rarity, isNew);
    HeroHelper.heroDrawing(HeroNo, FashionNo, grpPaint, this, 1);
    SoundMgr.ins().playHeroRandomSound(HeroNo, FashionNo, this, true);
    // A known hero can be tapped away at once; a new one has to wait for the tween below.
    this._canClose = !isNew;
    // A card opened again may still be in its last entrance, and two tweens would pull at the same
    // scale and alpha.
    Tween.stop(grpPaint);
    // The picture shrinks from 2.6 to 1.5, a little too far, and settles at 1.6. The steps take
    // 160 + 140 = 300, the same number that arriveNow gets for a new hero.
    Tween.of(grpPaint).set({ scale: 2.6, alpha: 0 }).to({ scale: 1.5, alpha: 1 }, 160, 'sineIn').to({ scale: 1.6 }, 140, 'sineOut')
      .call(() => (this._canClose = true));
    arriveNow(grpOther, isNew ? 300 : 0);
  }

  override close(): void {
    super.close();
    call('TavernModel.dispatch', 'SHOW_CARD_END');
  }

  private showRank(rare: number, count: number, isNew: boolean) {
    const { lblRare, stars } = this.ui;
    lblRare.text = HeroConfigsHelper.getRareName(rare);
    ColorUtil.setColorByQuality(lblRare, rare, true, true);
    // The right side runs first: max is set, then value, so all stars are lit. The landing below
    // fetches stars 0 to count - 1 and relies on max having been set.
    stars.value = stars.max = count;
    if (isNew) landInTurn(Array.from({ length: count }, (_, i) => stars.at(i)!), STARS);
  }
}
