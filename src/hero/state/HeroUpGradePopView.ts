/*
 * Shows what a rise of several levels would bring and cost, and sends the request once the player
 * agrees. The target level is fixed on opening, and the labels, the costs and the list of rising
 * skills are worked out from it. The target is kept rather than the number of levels, so the OK
 * button can count anew from the level the hero has by then.
 */
import type { Parts } from '../../engine';
import { Vopen } from '../../framework/view/ViewMgr';
import { onPaper } from '../../ui/kit/look';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { HeroCtrl } from '../HeroCtrl';
import { HeroModel } from '../HeroModel';
import { popAttrs, popFoot, popHead } from './gradePopSkin';
import { gradeCost } from './gradeRules';
import { HeroGradePop } from './HeroGradePop';
import { type HeroSkill, skillAt, skillsOf } from './skillRules';

/**
 * In 'noskill' the skill group goes, and the frame shrinks by the same 160 that the attribute list
 * moves up: 904 to 744 and 460 to 300. Change these together.
 */
const skin = {
  backRect: { is: 'Veil' },
  twContainer: {
    is: 'Group', left: 0, right: 0, top: 0, bottom: 0, parts: {
      groupBg: {
        is: 'WinFrame', midX: 0, midY: 0, height: 904, title: '英雄升级', in: { noskill: { height: 744 } }, parts: {
          ...popHead,
          grp_skill: {
            is: 'Group', midX: 0, top: 296, height: 150, in: { noskill: { visible: false } }, parts: {
              labSkill: { is: 'Label', ...onPaper.note, midX: 0, top: -6, text: '技能提升' },
              skillList: { is: 'List', rowClass: 'HeroDetailSkillItem4', midX: 0, top: 24, reuse: false, row: { gap: 20 } },
            },
          },
          attList: { ...popAttrs, top: 460, in: { noskill: { top: 300 } } },
          ...popFoot,
        },
      },
    },
  },
} satisfies Parts<'noskill'>;

/** Asks before a hero rises many levels at once. */
export class HeroUpGradePopView extends HeroGradePop<typeof skin> {
  static override skin: object = skin;
  /** The level that he is to reach. */
  private to = 0;

  override open(info: HeroItemInfo, levels = 1): void {
    const { lab_CurGrade, lblMaxGrade, skillList } = this.ui;
    // From level 18 with 5 levels the target is 23. It must be stored before risingSkills runs,
    // which reads it.
    const to = (this.to = info.Grade + levels);
    this.ask(info, to);
    lab_CurGrade.text = `${info.Grade}`;
    lblMaxGrade.text = `${to}`;
    // The target's own row is not paid: 18 to 23 adds up the table rows 18 to 22.
    this.showCosts(gradeCost(info.Grade, to));
    const skills = this.risingSkills();
    this.state = skills.length ? '' : 'noskill';
    skillList.rows.replaceAll(skills);
    this.addTouchList(skillList, ({ item }) => this.onSkillHandler(item));
  }

  protected override onOkBtnHandler(): void {
    // An earlier press may have been answered only now.
    const { Id, Grade } = this.heroInfo, levels = this.to - Grade;
    // Opened at 18 for 23 with the hero now at 20, this sends 3 levels. At 23 or above nothing is
    // sent and the window just closes.
    if (levels > 0) {
      HeroModel.ins().setSelectedHeroProp(Id);
      HeroCtrl.ins().sendHeroUpStageMsg(Id, levels, true);
    }
    this.closeSelf();
  }

  private risingSkills(): HeroSkill[] {
    const { Grade, Rare } = this.heroInfo;
    return skillsOf(this.heroInfo).flatMap((skill) => {
      const levelAt = (grade: number) => skillAt(skill.skillConfig, grade, Rare)?.SkillLv ?? 0;
      // A locked skill counts as level 0, so one whose level 1 unlocks at 20 gains 1 between 18
      // and 23.
      const upGrade = levelAt(this.to) - levelAt(Grade);
      return upGrade > 0 ? { ...skill, upGrade } : [];
    });
  }

  private onSkillHandler({ skillConfig }: HeroSkill) {
    Vopen('CmnSkillTip', { type: 1, lv: this.to, rare: this.heroInfo.Rare, skillNo: skillConfig.SkillLv[0]?.SkillNo ?? 0 });
  }
}
