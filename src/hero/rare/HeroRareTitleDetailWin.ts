/*
 * Shows what one star rank gives a hero by setting the skill info of that rank beside that of the
 * rank before it. HeroUpRareHelper supplies both; the growth list shows their percentages as from
 * and to, and the skill block is filled when the skill level has changed between the two. The
 * window state, normal or skill, sets the height of the card and whether the skill parts are seen,
 * so open derives it from the data before filling them.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import { across, onInk } from '../../ui/kit/look';
import { HeroUpRareHelper } from './HeroUpRareHelper';
import { inkLine } from './HeroUpRareSkillItem';

/**
 * Spread into the three skill parts. They are hidden unless the state is skill, so open switches
 * them together by setting the state once.
 */
const hidden = { visible: false, in: { skill: { visible: true } } } as const;

export const HeroRareTitleDetailWinSKin = {
  backRect: { is: 'Veil' },
  grpCard: {
    is: 'Ink', midX: 0, midY: 0, width: 600, height: 420, in: { skill: { height: 540 }, normal: { height: 420 } }, parts: {
      imgStars: { is: 'Picture', midX: 0, top: 34, width: 240, height: 54 },
      labName: { is: 'Label', ...onInk.title, midX: 0, top: 104 },
      labCap: { is: 'Label', ...onInk.body, midX: 0, top: 170 },
      growth: { is: 'List', rowClass: 'HeroUpRareSkillItem', rowSkin: inkLine, ...across, top: 230, reuse: false, column: {} },
      imgSkill: { is: 'Picture', left: 40, top: 372, width: 92, height: 92, ...hidden },
      labSkill: { is: 'Label', ...onInk.strong, left: 156, top: 380, ...hidden },
      labDepict: { is: 'Label', ...onInk.note, left: 156, right: 36, top: 420, lineGap: 6, ...hidden },
    },
  },
} satisfies Parts<'normal' | 'skill'>;

/** What one star rank brings to a hero. */
export class HeroRareTitleDetailWin extends BaseWin<typeof HeroRareTitleDetailWinSKin> {
  static override skin: object = HeroRareTitleDetailWinSKin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override open(rare: number, heroNo: number, _heroId?: number): void {
    super.open();
    const { imgStars, labName, labCap, growth, imgSkill, labSkill, labDepict } = this.ui;
    const now = HeroUpRareHelper.getRareSkillInfo(heroNo, rare);
    const before = HeroUpRareHelper.getRareSkillInfo(heroNo, HeroUpRareHelper.getPreRare(rare));
    HeroConfigsHelper.setRareStarIcon(imgStars, rare);
    labName.text = HeroConfigsHelper.getRareName(rare);
    labCap.runs = TextFlow(StringUtils.format(Lang.HERO_GARDE_LIM2, now.gradeMax));
    // A missing entry in RareSkillDesc reads as 0%. With [] before and [20, 10] now, the two rows
    // go from 0% to 20% and from 0% to 10%.
    const step = (name: string, which: 0 | 1) => ({
      name, from: `${before.RareSkillDesc[which] ?? 0}%`, to: `${now.RareSkillDesc[which] ?? 0}%`,
    });
    growth.rows.replaceAll([step(Lang.HEOR_UPSKILL_ATK, 0), step(Lang.HEOR_UPSKILL_HP, 1)]);
    const { skillConfig, skillLvCnf, lv } = now;
    // Level 2 after level 1 counts as new, level 2 after level 2 does not, and without a level
    // config there is nothing to describe.
    const isNew = !!skillLvCnf && lv !== before.lv;
    this.state = isNew ? 'skill' : 'normal';
    // The skill parts stay hidden here, so they are left unfilled. Past this point skillConfig is
    // taken to exist wherever skillLvCnf does.
    if (!isNew) return;
    imgSkill.source = PathUtil.getSkillImgPath(skillConfig!.SkillIcon);
    labSkill.text = StringUtils.format(Lang.LV3, `${skillConfig!.SkillName} ${lv}`);
    labDepict.runs = TextFlow(skillLvCnf.SkillDepict);
  }
}
