/*
 * Lets the player pick a piece for one part of the current hero, narrowed by suit. Opening it
 * restores the suit remembered in GodEquipModel and selects the tab of the wanted part. A tab
 * change finds the worn piece, fills the recommendation and then selects a row of the suit bar;
 * the bar's callback ends in selectFunc, which redraws the list. Closing stores the suit again,
 * together with the hero it belongs to.
 */
import { BagModel } from '../../../bag/BagModel';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { GODEQUIP_KINDS } from '../../../framework/util/constants';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { Vopen } from '../../../framework/view/ViewMgr';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { ItemKind } from '../../../records/itemKinds';
import type { SelectChoice } from '../../../ui/select/SelectRow';
import { HeroModel } from '../../HeroModel';
import { EquipReplaceView } from '../EquipReplaceView';
import { GodEquipHelp, type SuitEntry } from './GodEquipHelp';
import { GodEquipModel } from './GodEquipModel';
import { type GodCandidate, GodEquipRPRenderer } from './GodEquipRPRenderer';
import { GodEquipSelectIconBarRenderer, type SuitRow } from './GodEquipSelectIconBarRenderer';
import { godReplaceSkin } from './godReplaceSkin';

/** Where the list begins: below the tabs, below what is recommended, and below what is worn. */
const TOP = 148;
const RECOMMENDED = 210;
const WORN = 146;

interface PartTab {
  title: string;
  kind: number;
  /** The best item for the hero there. */
  recNo: number | undefined;
}

/** The player chooses god equipment: by part, and by suit. */
export class GodEquipReplaceView extends EquipReplaceView<typeof godReplaceSkin> {
  static override skin: object = godReplaceSkin;
  override titNameSource = 'img_biaoti_chuangdaishengzhuang_png';
  override readonly kindArr = [ItemKind.HOLY_DRESS];
  /** The suit that is shown; 0 for all. */
  selSuitType = 0;
  private barArr: SuitRow[] = [];
  /**
   * A position in barArr, not a suit id; selSuitType holds the id of the same row.
   */
  private selectedRow = 0;
  /**
   * Starts at -1, which is no tab, so that the first call of onTabTouch gets through.
   */
  private lastTab = -1;

  override initUI(): void {
    super.initUI();
    const { tabs, bar } = this.ui;
    const { SuitId } = this.recommended ?? {};
    const suits = [0, ...Conf.XinghunSuitCnf.BarTypes];
    this.barArr = suits.map((index) => ({
      index, icon: GodEquipHelp.getSuitIcon(index), isCorner: !!index && index === SuitId,
      lab: index ? StringUtils.format(Lang.XINGZUO_SUIT, GodEquipHelp.getSuitName(index)) : Lang.XINGZUOSUIT_ALL,
    }));
    bar.setClickCallBackFun({ renderer: GodEquipSelectIconBarRenderer, callBack: (choice) => this.selectFunc(choice) });
    bar.setchooseGpHeight(this.barArr.length, true);
    bar.setData(this.barArr);
    tabs.rows.replaceAll(this.getTabDatas());
    this.addEUIEvent(tabs, 'selected', this.onTabTouch);
  }

  override open(...[arg]: (number | BagItemInfo | undefined)[]): void {
    if (arg === undefined) return super.open();
    const { heroId, suit } = GodEquipModel.ins().replceBarIndex ?? {};
    // A suit remembered for another hero is ignored and gives row 0, which shows all suits. A suit
    // that the bar lacks gives -1, which the next line also turns into row 0.
    const saved = heroId === HeroModel.ins().currentHeroId ? this.barArr.findIndex(({ index }) => index === suit) : 0;
    this.selectedRow = Math.max(0, saved);
    this.selSuitType = this.barArr[this.selectedRow]!.index;
    const kind = typeof arg === 'number' ? arg : (Conf.ItemData[arg.ItemNo]?.SubKind ?? 0);
    this.ui.tabs.selectedIndex = Math.max(0, GODEQUIP_KINDS.indexOf(kind));
    // Called directly so that the part is set up even if setting the index raises no event. If it
    // did raise one, lastTab makes this second call return at once.
    this.onTabTouch();
    super.open(this.arg);
  }

  override close(...args: unknown[]): void {
    super.close(...args);
    GodEquipModel.ins().setReplceBarIndex(HeroModel.ins().currentHeroId, this.selSuitType);
  }

  getTabDatas(): PartTab[] {
    // Titles, kinds and RecArray are matched by position, so the three must keep the same order of
    // parts. Without a recommendation for the hero, recNo stays undefined.
    return Lang.GODEQUIP_HOUSE.map((title, i) => ({ title, kind: GODEQUIP_KINDS[i]!, recNo: this.recommended?.RecArray[i] }));
  }

  /** Shows the pieces of another part, against the one that the hero wears there. */
  onTabTouch(): void {
    const { tabs, scroll, bar } = this.ui;
    if (tabs.selectedIndex === this.lastTab) return;
    this.lastTab = tabs.selectedIndex;
    const { kind, recNo } = tabs.selectedItem as PartTab;
    const worn = HeroModel.ins().curHeroEqupedItems.find(({ ItemNo }) => Conf.ItemData[ItemNo]?.SubKind === kind);
    // The worn piece is what the others are compared with; for an empty place the bare kind is
    // passed instead.
    this.parseParam(worn ?? kind);
    this.setRecInfo(recNo);
    scroll.scrollY = 0;
    // Comes last because its callback redraws the view, and refreshView needs the visibility of
    // grpRec that setRecInfo has just set.
    bar.selectIndex(this.selectedRow, true);
  }

  /** What is best for the hero there, and what its suit brings. */
  setRecInfo(recNo: number | undefined): void {
    const { grpRec, itemRec, labHero, labTui, labSuit0, labSuit1, labSuit2, labSkill } = this.ui;
    grpRec.visible = !!recNo;
    // Without a recommendation the group is hidden and its old contents stay untouched.
    if (!recNo) return;
    const entries = GodEquipHelp.getSuitAttrs(recNo);
    const skill = entries.find((entry) => entry.skill)?.skill;
    const words = skill ? GodEquipHelp.getSkill(skill).SkillLv[0]?.SkillDepict : '';
    this.setLabTui(labHero);
    labTui.text = Lang.GODEP_REPLACE_TREC;
    itemRec.data = Object.assign(new PropItemInfo(), PropItemInfo.createCfgItem(recNo, 0), { isCanClick: true });
    [labSuit0, labSuit1, labSuit2].forEach((label, i) => {
      label.runs = TextFlow(entries[i] ? suitLine(entries[i]) : '');
      // A suit with fewer than three entries gives up the space of the spare labels as well as
      // their text.
      label.visible = label.inLayout = !!entries[i];
    });
    labSkill.runs = TextFlow(words ? StringUtils.format(Lang.GODEQUIP_SKILL_DESC, words) : '');
  }

  override refreshView(): void {
    super.refreshView();
    const { grpRec, grpWorn, scroll } = this.ui;
    // With both groups shown, the worn piece stands at 148 + 210 = 358 and the list at 358 + 146 =
    // 504. With neither, the list begins at 148.
    const top = TOP + (grpRec.visible ? RECOMMENDED : 0);
    grpWorn.top = top;
    scroll.top = top + (grpWorn.visible ? WORN : 0);
  }

  override setItemRender(): void {
    this.rowClass = GodEquipRPRenderer;
  }

  override setListData(pieces: GodCandidate[]): void {
    const best = new Set(this.recommended?.RecArray);
    // Written for each piece, true or false, so that a mark left from another hero is overwritten.
    // Without a recommendation the set is empty and no piece is marked.
    for (const piece of pieces) piece.isCorner = best.has(piece.ItemNo);
    super.setListData(pieces);
  }

  override filterListFunc(pieces: BagItemInfo[]): BagItemInfo[] {
    const { selSuitType: suit } = this;
    // The suit of an item is held in its Star field. Suit 0 lets everything through; a piece
    // without an item record drops out as soon as a suit is chosen.
    return suit ? pieces.filter(({ ItemNo }) => Conf.ItemData[ItemNo]?.Star === suit) : pieces;
  }

  override get isFilterWearEquip(): boolean {
    return false;
  }

  override onGetWayHandler(): void {
    const { recNo } = this.ui.tabs.selectedItem as PartTab;
    if (recNo) Vopen('ItemGetWayView', recNo);
  }

  private get recommended() {
    return Conf.XinghunSuitRec[HeroModel.ins().currentHeroInfo?.HeroNo ?? 0];
  }

  /** Comes two frames after a tab: the picker may be closed by then. */
  private selectFunc({ itemInfo: { index }, selectIndex }: SelectChoice<SuitRow>) {
    if (this.arg === undefined || !this.stage) return;
    this.selectedRow = selectIndex;
    this.selSuitType = index;
    this.ui.bar.setIcon(GodEquipHelp.getSuitIcon(index));
    // The worn piece may have changed since the tab was opened, so it is fetched anew by id. If
    // the bag no longer has it, the earlier object goes on serving.
    if (typeof this.arg === 'object') this.arg = BagModel.ins().getBagInfoById(this.arg.Id) ?? this.arg;
    this.refreshView();
    this.ui.scroll.scrollY = 0;
  }
}

function suitLine({ rare, suitNum, skill, attrData }: SuitEntry): string {
  const what = skill ? StringUtils.format(Lang.GODEP_TIPS_SUIT_SKILL_2, GodEquipHelp.getSkill(skill).SkillName)
    : `${attrData?.attrName}+${attrData?.attrValue}`;
  return StringUtils.format(Lang.GODEP_SUIT_NUM_DESC2, GodEquipHelp.getRareName(rare), suitNum, what);
}
