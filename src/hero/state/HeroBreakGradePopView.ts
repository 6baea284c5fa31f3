/*
 * Asks the player to confirm a break and shows the hero's level, the next limit, the skills that
 * change and the cost. The call to ask stores the hero and requests his next power; the reply
 * fills attList through HeroGradePop, while refreshView draws the rest at once from local data.
 * Confirming sends the rise or, when stones are short, opens the window about getting them.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Vopen } from '../../framework/view/ViewMgr';
import { BREAK_STONE } from '../../records/itemKinds';
import { onPaper } from '../../ui/kit/look';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { HeroCtrl } from '../HeroCtrl';
import { HeroModel } from '../HeroModel';
import { popAttrs, popFoot, popHead } from './gradePopSkin';
import { gradeCost, nextLimit, stonesHeld } from './gradeRules';
import type { BreakSkill } from './HeroBreakGradeSkillItem';
import { HeroGradePop } from './HeroGradePop';

/**
 * The frame has two shapes: 904 high with skills, 744 without. attList moves up by the same 160,
 * from 460 to 300, and closes the gap that skillGroup leaves.
 */
const skin = {
  backRect: { is: 'Veil' },
  twContainer: {
    is: 'Group', left: 0, right: 0, top: 0, bottom: 0, parts: {
      groupBg: {
        is: 'WinFrame', midX: 0, midY: 0, height: 904, in: { noskill: { height: 744 } }, parts: {
          ...popHead,
          skillGroup: {
            is: 'Group', midX: 0, top: 296, height: 150, in: { noskill: { visible: false }, hasSkill: { visible: true } }, parts: {
              labSkill: { is: 'Label', ...onPaper.note, midX: 0, top: -6, text: '技能变化' },
              skillList: { is: 'List', rowClass: 'HeroBreakGradeSkillItem', midX: 0, top: 24, reuse: false, row: { gap: 56 } },
              imgBecomes: { is: 'Picture', midX: 0, top: 56, source: 'kit/becomes', touchable: false },
            },
          },
          attList: { ...popAttrs, top: 460, in: { noskill: { top: 300 } } },
          ...popFoot,
        },
      },
    },
  },
} satisfies Parts<'noskill' | 'hasSkill'>;

/** Asks before a hero breaks through: what it costs, and what he will be. */
export class HeroBreakGradePopView extends HeroGradePop<typeof skin> {
  static override skin: object = skin;
  override titNameSource = 'img_biaoti_tupo_ysz_png';

  override open(info: HeroItemInfo): void {
    // Has to run before refreshView, since it sets the heroInfo that refreshView reads.
    this.ask(info, HeroModel.ins().judgeIsXk(info.HeroNo) ? info.Grade + 1 : 1);
    this.addTouchList(this.ui.skillList, ({ item, index }) => this.onSkillHandler(item, index));
    this.refreshView();
  }

  /** The skills that change with a level: how they are now in front, how they will be behind. */
  static getSkills({ config }: HeroItemInfo, grade: number): BreakSkill[] {
    // Old levels go in at the front and new ones at the end: one changed skill gives [old, new],
    // two skills A and B give [B old, A old, A new, B new]. A first level has no predecessor, so
    // it stands in front as itself, with a lock.
    const skills: BreakSkill[] = [];
    for (const no of config?.HeroSkill ?? []) {
      const skillConfig = Conf.HeroSkillDes[no];
      skillConfig?.SkillLv.forEach((skillInfo, i, levels) => {
        if (skillInfo.SkillunLock !== grade) return;
        const before = levels[i - 1];
        skills.push({ skillInfo, skillConfig });
        skills.unshift(before ? { skillInfo: before, skillConfig } : { skillInfo, skillConfig, lockVisible: true });
      });
    }
    return skills;
  }

  protected override onOkBtnHandler(): void {
    const { Id, Grade } = this.heroInfo;
    // Needing 10 stones with 8 held opens ItemGetWayView and sends nothing. The window closes
    // either way.
    if (gradeCost(Grade).stones > stonesHeld()) Vopen('ItemGetWayView', BREAK_STONE);
    else {
      HeroModel.ins().setSelectedHeroProp(Id);
      HeroCtrl.ins().sendHeroUpStageMsg(Id, 1);
    }
    this.closeSelf();
  }

  private refreshView() {
    const { group_grade, labCap, lab_CurGrade, lblMaxGrade, skillList, okBtn, imgBecomes } = this.ui;
    const { Grade } = this.heroInfo;
    const skills = HeroBreakGradePopView.getSkills(this.heroInfo, Grade + 1);
    labCap.text = '等级上限';
    group_grade.visible = Grade < Conf.HeroCfgData.HideGrade;
    lab_CurGrade.text = `${Grade}`;
    lblMaxGrade.text = `${nextLimit(this.heroInfo)}`;
    okBtn.label = '突 破';
    this.showCosts(gradeCost(Grade));
    // getSkills adds rows in pairs, so more than one row means that at least one skill changes.
    this.state = skills.length > 1 ? 'hasSkill' : 'noskill';
    // The picture belongs between the two rows of a single pair; with four rows or more it stays
    // hidden.
    imgBecomes.visible = skills.length === 2;
    skillList.rows.replaceAll(skills);
  }

  private onSkillHandler({ skillInfo }: BreakSkill, index: number) {
    const lv = (HeroModel.ins().currentHeroInfo?.Grade ?? 0) + (index === 1 ? 1 : 0);
    Vopen('CmnSkillTip', { type: 1, lv, skillNo: skillInfo.SkillNo, limit: 0 });
  }
}
