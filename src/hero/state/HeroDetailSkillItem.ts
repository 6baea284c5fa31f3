/*
 * Shows one skill of a hero with its icon, level, lock and red dot. The row carries the hero's id,
 * not the hero, so dataChanged looks him up at each redraw and derives the level from his Grade
 * and Rare. A signal from postSkillTab repeats the whole redraw.
 */
import type { Parts } from '../../engine';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper, onPicture } from '../../ui/kit/look';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { HeroModel } from '../HeroModel';
import { type HeroSkill, skillAt } from './skillRules';

const skin = {
  self: { is: 'Self', width: 108, height: 118, childrenTouchable: false },
  imgBack: { is: 'Picture', midX: 0, top: 0, width: 88, height: 88, source: 'kit/slot' },
  imgSkill: { is: 'Picture', midX: 0, top: 5, width: 78, height: 78 },
  imgLock: { is: 'Picture', midX: 0, top: 24, width: 32, height: 38, source: 'kit/lock', visible: false },
  labLv: { is: 'Label', ...onPicture.strong, size: 20, edge: 3, right: 14, top: 60 },
  labName: { is: 'Label', ...onPaper.note, midX: 0, bottom: 0 },
  imgRed: { is: 'RedDot', right: 4, top: -6 },
} satisfies Parts;

/** A skill of a hero: its level, or from when on he has it. */
export class HeroDetailSkillItem extends BaseItemRender<HeroSkill, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgSkill, imgLock, labLv, labName, imgRed } = this.ui;
    const { skillConfig, upGrade } = this.data;
    // Without a hero both count as 1, so the row can still be drawn.
    const { Grade = 1, Rare = 1 } = this.hero ?? {};
    const level = skillAt(skillConfig, Grade, Rare);
    // The first level tells from when on the skill is had; an empty SkillLv gives 0.
    const { SkillunLock = 0 } = skillConfig.SkillLv[0] ?? {};
    imgSkill.source = PathUtil.getSkillImgPath(skillConfig.SkillIcon);
    imgSkill.greyed = !level && !upGrade;
    imgLock.visible = !level && !upGrade;
    // upGrade goes before the level: 2 gives +2, while 0 or none falls back to the level number.
    labLv.text = upGrade ? `+${upGrade}` : level ? `${level.SkillLv}` : '';
    // A locked skill shows its unlock level in place of its name: with SkillunLock 41 and no level
    // yet, the label is the level string for 41.
    labName.text = level || upGrade || !SkillunLock ? skillConfig.SkillName : CommonUtils.getLevelStr(SkillunLock);
    imgRed.visible = this.isRed;
  }

  /** Whose skill it is. */
  protected get hero(): HeroItemInfo | undefined {
    return HeroModel.ins().heroInfo[this.data.heroId];
  }

  protected get isRed(): boolean {
    return HeroModel.ins().getRedPoint(2, this.data.heroId, this.data.redIndex);
  }

  protected override addEvents(): void {
    this.refreshOn(this.dataChanged, HeroModel.ins().postSkillTab);
  }
}
