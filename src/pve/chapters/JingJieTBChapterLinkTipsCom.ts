/*
 * Tells which of three demands for the next chapter are met: sections won, stars and grade, each
 * in green or red. It keeps no state of its own; a call of `upateView` reads the model afresh,
 * decides whether the box is seen at all, and only then writes the lines.
 */
import type { Label, Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseView } from '../../framework/view/BaseView';
import { onInk } from '../../ui/kit/look';
import { JingJieTBHelp } from './JingJieTBHelp';
import { JingJieTBModel } from './JingJieTBModel';

const { DARK_COMMON_GREEN: GREEN, DARK_COMMON_RED: RED } = ColorUtil;

const line = { is: 'Label', ...onInk.note } as const;
const skin = {
  self: { is: 'Self', width: 400, height: 160 },
  imgBack: { is: 'Ink', left: 0, right: 0, top: 0, bottom: 0 },
  labTitle: { is: 'Label', ...onInk.strong, midX: 0, top: 12, text: '开启下一章' },
  lines: { is: 'Group', midX: 0, top: 46, column: { gap: 6 }, parts: { labSection: line, labStar: line, labGrade: line } },
} satisfies Parts;

/** What the next chapter wants, once all sections of this one are open. */
export class JingJieTBChapterLinkTipsCom extends BaseView<typeof skin> {
  static override skin: object = skin;

  upateView(): void {
    const { labSection, labStar, labGrade } = this.ui, model = JingJieTBModel.ins(), { chapter, sectionInfo } = model, next = chapter + 1;
    const all = JingJieTBHelp.sectionsOf(chapter);
    // After the last chapter the table has no row for `next`, so the box stays hidden.
    const isLocked = !!Conf.JingjieFightChapterCnf[next] && model.isChapterLocked(next);
    // The list holds the open section as well as the won ones: with five of six won it has six
    // entries, and the tips already show.
    const isShown = isLocked && sectionInfo.sections.length >= JingJieTBHelp.MaxSectionNum;
    DisplayUtils.setVisibleAndLayout(this, isShown);
    // A hidden box keeps its old words; they are written anew before it matters.
    if (!isShown) return;
    const passed = model.passedIn(chapter), { stars, needStars, needGrade, hasGrade } = model.checkChapterLockLimit(next);
    const say = (label: Label, text: string) => (label.runs = TextFlow(text));
    // The placeholder {2} takes the colour: 5 of 6 gives a red 5/6, 6 of 6 a green one.
    say(labSection, Lang.JINGJIE_TB_LINK_TIPS_SECTION + StringUtils.format('|C={2}&T={0}/{1}|', passed, all, passed >= all ? GREEN : RED));
    say(labStar, StringUtils.format(Lang.JINGJIE_TB_LINT_TIPS_STARNUM, stars, needStars, stars >= needStars ? GREEN : RED));
    // The model judges the grade itself, so only the wanted grade is written, not the player's
    // own.
    say(labGrade, StringUtils.format(Lang.JINGJIE_TB_LINT_TIPS_GRADE, needGrade, hasGrade ? GREEN : RED));
  }
}
