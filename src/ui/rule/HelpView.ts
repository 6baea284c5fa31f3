/*
 * Shows the rules of one row of `RuleData`, split over up to three tabs: rules, record and
 * pictures. `open` stores the rule and its values, works out the tabs, shows the chosen one and
 * then fits the frame; a tap on a tab comes back through `turn`. Whatever the tab, a text with
 * `#T#` marks becomes a list of sections, and otherwise fills the plain or the picture box. Those
 * boxes share one place, so `showBox` hides the others.
 */
import type { RuleData } from '../../../build/types/tables';
import { clamp } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { CommonHelpTabRender, type HelpTab } from './CommonHelpTabRender';
import { HelpSkin } from './HelpSkin';
import { HelpTitItem } from './HelpTitItem';
import { HelpTitItem2 } from './HelpTitItem2';
import { OpenHelp } from './OpenHelp';
import { spilceByTit, stack } from './pieces';

const RULES = 0;
const RECORD = 1;
const PICTURES = 2;
/** What a row's `Type` shows; 2 fills values in. */
const tabsOf: Record<number, readonly number[]> = { 1: [RULES, RECORD], 2: [RULES], 3: [RECORD] };
const FILLED = 2;
/** The room below the text, with tabs and without. */
const [WITH_TABS, ALONE] = [78, 30];
/** The frame is as high as a text without tabs needs, within these, and what lies around that text. */
const [LOWEST, HIGHEST] = [340, 880];
const AROUND = 122;

/** The rules of a feature. */
export class HelpView extends BaseWin<typeof HelpSkin> {
  static override skin = HelpSkin;
  static override readonly keepUnderVisible = true;
  /** Opens the rules of that number. */
  static readonly open = OpenHelp;

  private _helpId = 0;
  private _index = 0;
  private params: readonly string[] = [];

  /** `params` are filled into the text. */
  override open(rule: number, index = 0, params: readonly string[] = []): void {
    super.open();
    // Must come before anything that uses `row`, which takes for granted that the rule exists.
    if (!Conf.RuleData[rule]) return this.closeSelf();
    this._helpId = rule;
    // Kept for later, as going back to the rules tab fills the text anew.
    this.params = params;
    const { tabBar, srcNom, srcTit, boxImg } = this.ui;
    const tabs = this.tabs;
    // `in` asks whether the array has that index: with two tabs, 5 or -1 falls back to 0.
    this._index = index in tabs ? index : 0;
    this.setTitle(this.row.Desc);
    // The index is set before this call, so a callback for the tab already shown does nothing in
    // `turn`.
    tabBar.setData({ val: tabs, rendererCls: CommonHelpTabRender, callBack: (tap) => this.turn(tap.index) }, this._index);
    tabBar.visible = tabs.length > 1;
    tabBar.width = Math.min(162 * tabs.length + 2, 644);
    for (const box of [srcNom, srcTit, boxImg]) box.bottom = tabs.length > 1 ? WITH_TABS : ALONE;
    this.showTab();
    // Comes after `showTab`, because it measures the box that has been made visible.
    this.fit();
  }

  private get row(): RuleData {
    return Conf.RuleData[this._helpId]!;
  }

  private get tabs(): HelpTab[] {
    // Pictures do not depend on `Type`: an `ImageRule` adds their tab at the end. `Type` 1 with
    // one gives rules, record, pictures.
    const { Type = 0, ImageRule } = this.row;
    const names = [Lang.ARENA_NEW_RULE, Lang.ARENA_NEW_RECORD, Lang.HELP_TAB_NAME];
    const types = [...(tabsOf[Type] ?? []), ...(ImageRule ? [PICTURES] : [])];
    return types.map((type) => ({ text: names[type]!, type }));
  }

  /**
   * No new fit is needed here: with several tabs the frame keeps its full height.
   */
  private turn(index: number) {
    if (index === this._index) return;
    this._index = index;
    this.showTab();
  }

  private showTab() {
    const { Type, RuleDesc = '', Record = '', ImageRule = '' } = this.row;
    const isFilled = Type === FILLED && this.params.length > 0;
    // Without any tab this is undefined, and the rules text is shown.
    const type = this.tabs[this._index]?.type;
    if (type === PICTURES) this.showPictures(ImageRule);
    else if (type === RECORD) this.showText(Record);
    else this.showText(isFilled ? StringUtils.format(RuleDesc, ...this.params) : RuleDesc);
  }

  private showText(text: string) {
    const { descripLab, srcNom } = this.ui;
    if (this.showSections(text, HelpTitItem)) return;
    this.showBox(srcNom);
    descripLab.runs = TextFlow(text);
    // Starts a new text at its top, wherever the last one was scrolled to.
    EuiUtils.stopTo0(srcNom);
  }

  private showPictures(text: string) {
    const { gpImg, boxImg, scrImg } = this.ui;
    if (this.showSections(text, HelpTitItem2)) return;
    this.showBox(boxImg);
    // Lines are not styled here, unlike those in `HelpTitItem2`.
    stack(gpImg, text, 490, 20);
    EuiUtils.stopTo0(scrImg);
  }

  /** False for a text without titles. */
  private showSections(text: string, item: typeof HelpTitItem | typeof HelpTitItem2): boolean {
    if (!text.includes('#T#')) return false;
    this.showBox(this.ui.srcTit);
    EuiUtils.setList(this.ui.listDes, spilceByTit(text), item);
    return true;
  }

  /**
   * Lays the content out at full height first, as its height is known only after `settle`. A
   * content of 300 gives 300 + 122 = 422; one of 100 would give 222 and is raised to 340, and one
   * of 900 is cut to 880 and scrolls. With tabs or pictures the full height stays.
   */
  private fit() {
    const { groupBg, srcTit, listDes, boxImg, grpText, tabBar } = this.ui;
    groupBg.height = HIGHEST;
    if (tabBar.visible || boxImg.visible) return;
    groupBg.settle();
    groupBg.height = clamp((srcTit.visible ? listDes : grpText).contentHeight + AROUND, LOWEST, HIGHEST);
  }

  private showBox(shown: object) {
    const { srcNom, srcTit, boxImg } = this.ui;
    for (const box of [srcNom, srcTit, boxImg]) box.visible = box === shown;
  }
}
