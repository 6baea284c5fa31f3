/*
 * Lays out the sections of a chapter as a zigzag row and lets the player pick one. scrollToChapter
 * builds the items when their count changes, then fills them from JingJieTBModel; a tap goes back
 * to the model through choose. A section to be opened with an animation must be named by
 * setNextOpenSection beforehand, because the next scrollToChapter uses it up.
 */
import { Picture, type Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseView } from '../../framework/view/BaseView';
import { onPicture } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { JingJieTBHelp } from './JingJieTBHelp';
import { JingJieTBModel } from './JingJieTBModel';
import { JingJieTBSectionItem } from './JingJieTBSectionItem';

/** Where the sections lie, up and down in turn. */
const FIRST_X = 44;
const STEP = 92;
const HEIGHTS = [122, 66] as const;
const MARK = { x: 38, y: 46 };

const skin = {
  self: { is: 'Self', width: 600, height: 284 },
  grpTitle: {
    is: 'Group', midX: 0, top: 4, width: 380, height: 48, parts: {
      imgTitle: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/name-plate' },
      labChapter: { is: 'Label', ...onPicture.heading, midX: 0, midY: 0 },
    },
  },
  grpWay: { is: 'Group', touchable: false },
  grpSections: { is: 'Group' },
} satisfies Parts;

/** The way through a chapter: its sections in a row. A tap looks at one. */
export class JingJieTBChapterLinkCom extends BaseView<typeof skin> {
  static override skin: object = skin;
  private readonly items: JingJieTBSectionItem[] = [];
  /** The section that opens when the chapter is shown next; 0 for none. */
  private opens = 0;

  /** Says which section opens next, and whether it is seen to. */
  setNextOpenSection(next?: { readonly section?: number | undefined }, animate = true): void {
    // Without animation this is 0, whatever section is named, and that also clears an earlier wish
    // that has not been shown yet.
    this.opens = animate ? (next?.section ?? 0) : 0;
  }

  scrollToChapter(chapter: number): void {
    // The chapter has to be the one whose sections the model holds: title and count follow the
    // argument, but stars and choice come from the model. The items array stays valid across
    // build, which empties and refills it in place.
    const { items, ui: { labChapter } } = this, model = JingJieTBModel.ins(), { sections } = model.sectionInfo;
    const { Name = '' } = Conf.JingjieFightChapterCnf[chapter] ?? {};
    labChapter.text = StringUtils.format(Lang.JINGJIE_TB_CHAPTER_TITLE, CommonUtils.transNumToCHN(chapter), Name);
    this.build(JingJieTBHelp.sectionsOf(chapter));
    items.forEach((item, i) => {
      const section = i + 1, state = sections[i];
      // A section is open when the model has an entry for it, even one without stars.
      item.data = { section, stars: model.getSectionStarNum(state?.stars), isOpen: !!state, isChosen: section === model.section };
    });
    // Sections count from 1, so 0 looks up index -1 and finds nothing. Clearing it afterwards
    // keeps later refreshes from playing the opening again.
    items[this.opens - 1]?.appear();
    this.opens = 0;
  }

  private build(count: number) {
    const { items, ui: { grpSections, grpWay } } = this;
    // Chapters with equally many sections share the items. That works because the tap listeners
    // hold just a section number, not a chapter.
    if (items.length === count) return;
    for (const item of items.splice(0)) item.removeSelf();
    grpWay.clear();
    const placeOf = (i: number) => ({ x: FIRST_X + STEP * i, y: HEIGHTS[(i % 2) as 0 | 1] });
    for (let i = 0; i < count; i++) {
      const item = grpSections.add(Object.assign(new JingJieTBSectionItem(), placeOf(i)));
      item.on('tap', () => this.choose(i + 1), this);
      items.push(item);
      // A mark half-way to the next one.
      const from = placeOf(i), to = placeOf(i + 1), at = { x: (from.x + to.x) / 2 + MARK.x, y: (from.y + to.y) / 2 + MARK.y };
      if (i < count - 1) grpWay.add(Object.assign(new Picture(), { source: 'kit/page-on', ...at }));
    }
  }

  /**
   * The highlight does not move here; it follows when scrollToChapter runs again and compares with
   * the model's section.
   */
  private choose(section: number) {
    const model = JingJieTBModel.ins();
    if (model.sectionInfo.sections[section - 1]) model.chooseSection(section);
    else Toast.popTip(Lang.JINGJIE_TB_PRE_SEC_NOTPASS);
  }
}
