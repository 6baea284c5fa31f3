/*
 * Shows either an invitation to choose a hero or the chosen one with his model, stars and a
 * one-time effect. Everything goes through `showHero`, which swaps the two groups and owns the
 * figure it creates.
 */
import type { Parts } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { playOnce } from '../../../framework/anim/playOnce';
import { STAND } from '../../../framework/anim/stand';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { BaseView } from '../../../framework/view/BaseView';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { full } from '../../../ui/kit/look';

const LARGE = 2;
const SMALL = 1.35;

const skin = {
  self: { is: 'Self' },
  grpTouch: { is: 'Group', midX: 0, top: 0, bottom: 0, width: 380, touchable: true },
  wanted: { is: 'HeroWanted', ...full, text: '选择要直升的英雄' },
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
  /**
   * Null while no model stands here.
   */
  private figure: BaseUIEntity | null = null;

  showHero(hero: HeroItemInfo | null): void {
    const { wanted, grpHero, grpModel, rareItem } = this.ui;
    wanted.visible = !hero;
    grpHero.visible = !!hero;
    // The old figure goes before the null check, so clearing the place frees it too; without this,
    // models would pile up in grpModel.
    this.figure?.release();
    this.figure = null;
    if (!hero) return;
    rareItem.setHero(hero);
    rareItem.playUpEffect(hero.Rare);
    const size = CommonUtils.resizeHandler(LARGE, SMALL);
    const dbName = CommonUtils.getHeroModelByNo(hero.HeroNo, hero.FashionNo);
    // Without a model name the figure stays null, but stars and effect still show.
    if (dbName) this.figure = createDB({ dbName, aniName: STAND }, 0, 0, grpModel, size, size);
    // Plays on every call with a hero, even the same one again.
    playOnce(grpModel, { dbName: 'shengjiezhanshi', scale: 2.2 });
  }
}
