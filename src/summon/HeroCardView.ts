import { type Parts, type Picture, Tween } from '../engine';
import type { BaseUIEntity } from '../framework/anim/BaseUIEntity';
import { Conf } from '../framework/config/Conf';
import { Lang } from '../framework/config/Lang';
import { BaseEuiView } from '../framework/view/BaseEuiView';
import { HeroHelper, type heroicPainting } from '../hero/HeroHelper';
import { call } from '../framework/event/features';
import { arriveNow } from '../ui/kit/arriveNow';
import { full, onPicture } from '../ui/kit/look';

/** The hero whom a card shows. */
export interface HeroCard {
  HeroNo: number;
  Rare?: number;
  FashionNo?: number;
}

const mark = { width: 52, height: 52 } as const;

const skin = {
  imgBack: { is: 'Picture', ...full, source: 'bg_zhanhuan_beijing5_jpg' },
  imgRays: { is: 'Picture', midX: 0, midY: -60, width: 1100, height: 1100, source: 'kit/rays', alpha: 0.8 },
  grpPaint: { is: 'Group', midX: 0, midY: 150 },
  imgNewHero: { is: 'Badge', midX: 0, midY: -420, scale: 1.6, text: '新英雄', visible: false },
  grpOther: {
    is: 'Group', midX: 0, midY: 330, column: { gap: 16, alignX: 'middle' }, parts: {
      grpName: {
        is: 'Group', row: { gap: 12, alignY: 'middle' }, parts: {
          imgCamp: { is: 'Picture', ...mark },
          lblName: { is: 'Label', ...onPicture.title, size: 52 },
          imgCareer: { is: 'Picture', ...mark },
        },
      },
      lblLocation: { is: 'Label', ...onPicture.body, maxWidth: 580, alignX: 'middle', lineGap: 6 },
      lblClose: { is: 'Label', ...onPicture.note },
    },
  },
} satisfies Parts;

/** Presents a hero who has just joined. A tap goes on, once he can be seen. */
export class HeroCardView extends BaseEuiView<typeof skin> implements heroicPainting {
  static override skin = skin;
  static override readonly openLevel = 3;
  dbBody: BaseUIEntity[] = [];
  img_draw: Picture | null = null;
  private _canClose = false;

  override initUI(): void {
    super.initUI();
    this.ui.lblClose.text = Lang.CLOSE_EMPTY_TIPS;
    this.addTouchEvent(this, () => this._canClose && this.closeSelf());
  }

  override open({ HeroNo, FashionNo = 0 }: HeroCard, isNew = false): void {
    super.open();
    const { grpPaint, grpOther, imgRays, imgNewHero, imgCamp, imgCareer, lblName, lblLocation } = this.ui;
    const { Name, Camp, Career, Info = '' } = Conf.HeroData[HeroNo]!;
    lblName.text = Name;
    lblLocation.text = Info;
    imgCamp.source = `com_camp_${Camp}_png`;
    imgCareer.source = `com_career_${Career}_png`;
    imgNewHero.visible = isNew;
    HeroHelper.heroDrawing(HeroNo, FashionNo, grpPaint, this, 1);
    this._canClose = false;
    Tween.stop(grpPaint);
    Tween.of(grpPaint).set({ scale: 1.8, alpha: 0 }).to({ scale: 0.95, alpha: 1 }, 160, 'sineIn').to({ scale: 1 }, 140, 'sineOut')
      .call(() => (this._canClose = true));
    Object.assign(imgRays, { anchorX: 550, anchorY: 550 });
    Tween.of(imgRays, { loop: true }).set({ rotation: 0 }).to({ rotation: 360 }, 40000);
    arriveNow(grpOther, 300);
  }

  override close(): void {
    super.close();
    call('TavernModel.dispatch', 'SHOW_CARD_END');
  }
}
