/*
 * Celebrates a hero's breakthrough: he performs once, and below him appear the old and new level
 * cap, the attributes that changed and a skill if one has opened. The hero passed in by id must
 * already carry his new Grade and attributes, since the old cap and the skill are worked out from
 * that Grade. The old attributes come from values that HeroModel keeps for him. Everything is
 * filled in first, then the parts land in turn.
 */
import { type Parts, Tween } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { STAND } from '../../framework/anim/stand';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseWin } from '../../framework/view/BaseWin';
import { landInTurn } from '../../ui/kit/arriveNow';
import { darkVeil, onPaper, onPicture } from '../../ui/kit/look';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import type { AttrStep } from '../attr/HeroAttributeItem';
import { HeroModel } from '../HeroModel';
import { nextLimit } from './gradeRules';
import { skillsOf } from './skillRules';

const skin = {
  backRect: darkVeil,
  imgRays: { is: 'Picture', midX: 0, midY: -250, width: 900, height: 900, anchorX: 450, anchorY: 450, source: 'kit/rays', touchable: false },
  comRewardView: { is: 'ComRewardBg', midX: 0, midY: -500, childrenTouchable: false },
  grpHero: { is: 'Group', midX: 0, midY: -90 },
  grpLevel: {
    is: 'Group', midX: 0, midY: -34, anchorY: 30, childrenTouchable: false, row: { gap: 22, alignY: 'middle' }, parts: {
      labCap: { is: 'Label', ...onPicture.heading, text: '等级上限' },
      labFrom: { is: 'Label', ...onPicture.title, size: 42 },
      imgTo: { is: 'Picture', source: 'kit/becomes' },
      labTo: { is: 'Label', ...onPicture.good, size: 54 },
    },
  },
  card: {
    is: 'Paper', midX: 0, midY: 214, width: 620, touchable: false, parts: {
      rows: { is: 'List', rowClass: 'HeroAttributeItem', left: 20, right: 20, top: 20, reuse: false, column: {} },
    },
  },
  grpSkill: {
    is: 'Group', midX: 0, midY: 456, width: 620, height: 142, visible: false, parts: {
      bgSkill: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/row-own' },
      badge: { is: 'Badge', left: -6, top: -12, text: '新技能', colour: 'red' },
      imgSkill: { is: 'Picture', left: 24, midY: 0, width: 92, height: 92 },
      labSkill: { is: 'Label', ...onPaper.heading, left: 136, top: 22 },
      labInfo: { is: 'Label', ...onPaper.note, left: 136, right: 20, top: 62, lineGap: 4 },
    },
  },
  imgTipsClose: { is: 'Label', ...onPicture.note, midX: 0, bottom: 36 },
} satisfies Parts;

const SIZE = 2.1;
const TURN = 24000;

/** A hero has broken through: a moment of his own, with all that he has won. */
export class HeroBreGraSucPopView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_tupochenggong_ysz_png';
  /**
   * Kept so that a later opening can release the figure before it makes the next.
   */
  private db: BaseUIEntity | null = null;

  override open(id: number): void {
    const hero = HeroModel.ins().heroInfo[id];
    // An unknown id closes the view before any part is filled.
    if (!hero) return this.closeSelf();
    const { comRewardView, imgRays, labFrom, labTo, rows, card, grpLevel } = this.ui;
    this.hideBtnClose();
    this.ui.imgTipsClose.text = Lang.CLOSE_EMPTY_TIPS;
    this.showRewardTitle();
    comRewardView.setBgVis(false);
    this.showHero(hero);
    // The Grade has risen already, so one less is the cap he stood at: at Grade 101 this shows
    // 100.
    labFrom.text = `${hero.Grade - 1}`;
    labTo.text = `${nextLimit(hero)}`;
    const steps = stepsOf(hero);
    rows.rows.replaceAll(steps);
    // The paper grows with its rows, 58 for each and 20 as margin above and below: four rows give
    // 40 + 232 = 272. Without rows it is hidden.
    card.height = 40 + steps.length * 58;
    card.visible = steps.length > 0;
    this.showSkill(hero);
    landInTurn([grpLevel, card, this.ui.grpSkill]);
    // A loop from an earlier opening would go on turning the same picture beside the new one.
    // Starting from 0 makes each round a full turn, so the loop shows no jump.
    Tween.stop(imgRays);
    imgRays.rotation = 0;
    Tween.of(imgRays, { loop: true }).to({ rotation: 360 }, TURN);
  }

  /** He shows his best, then rests. */
  private showHero({ HeroNo, FashionNo }: HeroItemInfo) {
    const dbName = CommonUtils.getHeroModelByNo(HeroNo, FashionNo);
    const { grpHero } = this.ui;
    this.db?.release();
    // Called at the end of a loop with the name of what was played. After the big skill he goes
    // over to standing; the end of a standing loop is ignored, or he would start it afresh each
    // time.
    const rest = (done: string) => done !== STAND && this.db?.play(STAND);
    this.db = createDB({ dbName, aniName: 'bigskill', loopTime: 1, onLoop: rest }, 0, 0, grpHero, SIZE, SIZE);
    createDB({ dbName: 'yingxiongshengji', aniName: 'effect' }, 0, -70, grpHero, 2.2, 2.2).loopOnce();
  }

  /** The skill that this level has opened. */
  private showSkill(hero: HeroItemInfo) {
    const { grpSkill, imgSkill, labSkill, labInfo } = this.ui;
    // A skill counts as opened when one of its levels unlocks at exactly this Grade, not below it.
    // If several match, the first is shown.
    const fresh = skillsOf(hero).find(({ skillConfig }) => skillConfig.SkillLv.some(({ SkillunLock }) => SkillunLock === hero.Grade));
    // Set both ways, so that a skill from an earlier opening doesn't stay in sight.
    grpSkill.visible = !!fresh;
    if (!fresh) return;
    const { SkillName, SkillIcon, SkillLv } = fresh.skillConfig;
    imgSkill.source = PathUtil.getSkillImgPath(SkillIcon);
    labSkill.text = SkillName;
    // Surely found, since the same condition picked the skill above.
    labInfo.text = SkillLv.find(({ SkillunLock }) => SkillunLock === hero.Grade)!.SkillDepict;
  }
}

/** The attributes that have changed since the player confirmed. */
function stepsOf({ Id, attr }: HeroItemInfo): AttrStep[] {
  // Without kept values there are no steps, and open hides the card.
  const before = HeroModel.ins().getBeforeValues(Id)?.attrs ?? [];
  // Goes by the old values: 100 before and 120 now give a step from 100 to 120, while an equal
  // value is dropped. An attribute that is gone counts as 0, and one that is new has no step.
  // toReversed makes a copy, so the kept list stays in its order.
  const steps: AttrStep[] = before
    .toReversed()
    .filter(({ attr: key, value }) => attr[key] !== value)
    .map(({ attr: key, value }) => ({ key, cvalue: value, nvalue: attr[key] ?? 0 }));
  // Marked after the filter, because the last row is known only then.
  const last = steps.at(-1);
  if (last) last.isShow = true;
  return steps;
}
