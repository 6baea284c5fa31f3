/*
 * Shows one suit bonus as a row that serves both skills and attributes. A change of data first
 * switches the parts and widths for the kind of bonus, then hands over to the method that fills in
 * that kind. The layout is built by a function, so another ground can reuse it with other words
 * and another width.
 */
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { AttrUtil } from '../../../records/AttrUtil';
import { colours, type onInk, onPaper } from '../../../ui/kit/look';
import { GodEquipHelp, type SuitEntry } from './GodEquipHelp';

type Words = typeof onPaper | typeof onInk;

/**
 * Both states make the name strong, but the piece count has a look only for activeState.
 */
const states = (words: Words) => ({ activeState: words.strong, gameGirdSkill: words.strong });

/** The line on that ground. */
export const suitRow = (words: Words, width: number) =>
  ({
    self: { is: 'Self', width },
    grpSkill: { is: 'Group', parts: { skillItem: { is: 'EleGodEquipSuitAttrSkillItem' } } },
    imgAttr: { is: 'Picture', y: 4, width: 34, height: 34 },
    grpWords: {
      is: 'Group', column: { gap: 2 }, parts: {
        grpHead: {
          is: 'Group', height: 42, parts: {
            labName: { is: 'Label', ...words.note, midY: 0, in: states(words) },
            labNum: { is: 'Label', ...words.note, size: 20, right: 0, midY: 0, in: { activeState: words.good } },
          },
        },
        labDesc: { is: 'Label', ...words.note, lineGap: 4 },
      },
    },
  }) satisfies Parts<'activeState' | 'gameGirdSkill'>;

const skin = suitRow(onPaper, 630);
/**
 * Finds the first run of digits in a skill's name.
 */
const LEVEL = /\d+/;

/** A line of what a suit brings: an attribute or a skill, and how many pieces it takes. */
export class EleGodEquipSuitAttrItem extends BaseItemRender<SuitEntry, typeof skin> {
  static override skin: object = skin;
  /**
   * Picks the icon variant and the gold tone, so it has to match the words that the skin was built
   * with.
   */
  protected readonly isDark: boolean = false;

  protected override dataChanged(): void {
    const { grpSkill, imgAttr, grpWords, grpHead, labNum, labDesc } = this.ui;
    const { state, rare, suitNum, skill } = this.data;
    // A skill icon needs more room than an attribute icon: of a width of 630, the words keep 544
    // beside a skill and 584 beside an attribute.
    const left = skill ? 86 : 46;
    this.state = state;
    // Rows can be given new data of the other kind, so visibility and layout are set both ways
    // each time.
    grpSkill.visible = grpSkill.inLayout = !!skill;
    imgAttr.visible = imgAttr.inLayout = !skill;
    labDesc.visible = labDesc.inLayout = !!skill;
    grpWords.x = left;
    grpHead.width = labDesc.width = this.width - left;
    labNum.text = StringUtils.format(Lang.GODEP_SUIT_NUM_DESC, GodEquipHelp.getRareName(rare), suitNum);
    if (skill) this.showSkill(skill);
    else this.showAttr();
  }

  private showAttr() {
    const { imgAttr, labName } = this.ui;
    const { attrData, lightAttr } = this.data;
    if (!attrData) return;
    imgAttr.source = AttrUtil.getAttImg(attrData, this.isDark);
    // An attribute that does not count yet keeps its icon, only paler.
    imgAttr.alpha = lightAttr ? 1 : 0.55;
    labName.text = `${attrData.attrName}　+${attrData.attrValue}`;
  }

  private showSkill(skill: number) {
    const { labName, labDesc, skillItem } = this.ui;
    const { state } = this.data;
    const row = GodEquipHelp.getSkill(skill);
    const { SkillDepict = '' } = row.SkillLv[0] ?? {};
    // A skill strengthened from elsewhere has its description wrapped in a sentence that says so.
    const words = state === 'gameGirdSkill' ? StringUtils.format(Lang.GAMEGIRD_SKILL_TIP, SkillDepict) : SkillDepict;
    labName.text = StringUtils.format(Lang.GODEP_TIPS_SUIT_SKILL, row.SkillName);
    // The level is read from the name: one that contains 3 gives level 3, one without digits gives
    // level 1.
    skillItem.data = { row, isActive: !!state, level: Number(LEVEL.exec(row.SkillName)?.[0] ?? 1) };
    // Numbers turn gold in either lit state; with the empty state the text stays plain.
    labDesc.runs = state ? StringUtils.parseNumColorTextFlow(words, colours[this.isDark ? 'ink' : 'paper'].gold) : TextFlow(words);
  }
}
