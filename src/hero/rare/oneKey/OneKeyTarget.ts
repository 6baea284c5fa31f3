import { type Parts, Tween } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { playOnce } from '../../../framework/anim/playOnce';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { BaseView } from '../../../framework/view/BaseView';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { full, onPicture } from '../../../ui/kit/look';

const LARGE = 2;
const SMALL = 1.35;
const BEAT = 700;

const skin = {
  self: { is: 'Self' },
  grpTouch: { is: 'Group', midX: 0, top: 0, bottom: 0, width: 380, touchable: true },
  grpNobody: {
    is: 'Group', ...full, childrenTouchable: false, parts: {
      imgLight: { is: 'Picture', midX: 0, bottom: 10, width: 620, height: 620, source: 'kit/glow' },
      card: {
        is: 'Ink', midX: 0, bottom: 112, width: 290, height: 396, alpha: 0.85, parts: {
          imgNobody: { is: 'Picture', midX: 0, bottom: 12, width: 246, height: 307, source: 'ui2/herorare/yxsj_hero_maskdefault.png' },
        },
      },
      imgAdd: { is: 'Picture', midX: 0, bottom: 190, width: 88, height: 88, anchorX: 44, anchorY: 44, source: 'kit/plus' },
      labAdd: { is: 'Label', ...onPicture.heading, midX: 0, bottom: 50, text: '选择要直升的英雄' },
    },
  },
  grpHero: {
    is: 'Group', ...full, childrenTouchable: false, visible: false, parts: {
      grpModel: { is: 'Group', midX: 0, bottom: 30 },
      rareItem: { is: 'HeroRareItem', left: 12, top: 76 },
    },
  },
} satisfies Parts;

/** The hero who is lifted at one press, as he will be; an empty place while nobody is chosen. */
export class OneKeyTarget extends BaseView<typeof skin> {
  static override skin: object = skin;
  private figure: BaseUIEntity | null = null;

  showHero(hero: HeroItemInfo | null): void {
    const { grpNobody, grpHero, grpModel, rareItem } = this.ui;
    grpNobody.visible = !hero;
    grpHero.visible = !!hero;
    this.figure?.release();
    this.figure = null;
    this.call(!hero);
    if (!hero) return;
    rareItem.setHero(hero);
    rareItem.playUpEffect(hero.Rare);
    const size = CommonUtils.resizeHandler(LARGE, SMALL);
    const dbName = CommonUtils.getHeroModelByNo(hero.HeroNo, hero.FashionNo);
    if (dbName) this.figure = createDB({ dbName, aniName: 'loading' }, 0, 0, grpModel, size, size);
    playOnce(grpModel, { dbName: 'shengjiezhanshi', scale: 2.2 });
  }

  protected override leftStage(): void {
    super.leftStage();
    this.call(false);
  }

  /** The sign beats while it waits for somebody. */
  private call(on: boolean) {
    const { imgAdd } = this.ui;
    Tween.stop(imgAdd);
    imgAdd.scale = 1;
    if (on) Tween.of(imgAdd, { loop: true }).to({ scale: 0.86 }, BEAT, 'sineInOut').to({ scale: 1 }, BEAT, 'sineInOut');
  }
}
