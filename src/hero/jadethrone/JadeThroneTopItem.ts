/*
 * Shows a hero standing in the hall, with his level below and a glow for the one in the middle.
 * Each change of data either creates the animated figure, reuses it for another model or releases
 * it. Without data the whole item is hidden.
 */
import type { Parts } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { STAND } from '../../framework/anim/stand';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPicture } from '../../ui/kit/look';
import { HeroModel } from '../HeroModel';
import type { UpSlot } from './JadeThroneInfo';
import { JadeThroneHelp } from './JadeThroneHelp';

const SIZE = 0.86;
/**
 * The figure is created at 0, 0 in this group, so this point is where it stands.
 */
const FEET = { x: 75, y: 160 } as const;

const skin = {
  self: { is: 'Self', width: 150, height: 204, childrenTouchable: false },
  imgGlow: { is: 'Picture', midX: 0, y: 116, width: 170, height: 76, source: 'kit/glow' },
  imgShadow: { is: 'Picture', midX: 0, y: 148, width: 104, height: 24, source: 'kit/shadow' },
  grpModel: { is: 'Group', ...FEET },
  labGrade: { is: 'Label', ...onPicture.strong, midX: 0, bottom: 0 },
} satisfies Parts;

/** One of the strongest heroes, who stand in the hall. */
export class JadeThroneTopItem extends BaseItemRender<UpSlot | null, typeof skin> {
  static override skin: object = skin;
  private figure: BaseUIEntity | null = null;

  protected override dataChanged(): void {
    // A place without data looks up id 0, and if no hero is found the model's name stays empty.
    const { data, ui: { grpModel, labGrade, imgGlow } } = this, hero = HeroModel.ins().heroInfo[data?.heroId ?? 0];
    const dbName = hero ? CommonUtils.getHeroModelByNo(hero.HeroNo, hero.FashionNo) : '';
    imgGlow.visible = data?.seq === JadeThroneHelp.seqMid;
    this.visible = !!data;
    // The level comes from the slot's data, not from the hero, and the seq picks the colour.
    if (data) JadeThroneHelp.setLabLv(labGrade, data.heroGrade, data.seq);
    // With no model to show, the figure is released and the field set to null, so that the next
    // hero gets a new one and not a released one. Otherwise an existing figure just changes its
    // model, which keeps a single figure in the group.
    if (!dbName) {
      this.figure?.release();
      this.figure = null;
    } else if (this.figure) this.figure.refresh({ dbName, aniName: STAND });
    else this.figure = createDB({ dbName, aniName: STAND }, 0, 0, grpModel, SIZE, SIZE);
  }
}
