/*
 * Shows one item or currency with its name, count and description, and below it the ways to get
 * it. Opening finds the row, fills the head, hands the ways to a sorter and then asks whether
 * shops sell the thing. The answers come as events and pass through the same sorter, so it must
 * know the thing and its ways by then. Each redraw filters and orders a copy of the kept ways, so
 * a way that is hidden now can come back later.
 */
import type { ItemData, ItemWayData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { AppVars } from '../../framework/util/AppVars';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { call } from '../../framework/event/features';
import { Log } from '../../framework/util/Log';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { ActivateModel } from '../../gate/ActivateModel';
import { RoleHelper } from '../../role/RoleHelper';
import { RoleModel } from '../../role/RoleModel';
import { PropItemInfo } from '../../records/PropItemInfo';
import { mayEnterShop } from '../../ui/money/isShopShown';
import { BagHelp } from '../BagHelp';
import { MAGIC_ELF_EQUIP_NO, MAGIC_ELF_EQUIP_TYPE, UNCOUNTED } from '../bagConstants';
import { BagModel } from '../BagModel';
import { TipEleAttrComponent } from '../tips/attr/TipEleAttrComponent';
import { TipsEleAttrItem_1 } from '../tips/attr/TipsEleAttrItem_1';
import { EleDesc } from '../tips/EleDesc';
import { EleLine } from '../tips/EleLine';
import { linesOf, showLines } from '../tips/tipLines';
import { EleMagicElfSuit } from './EleMagicElfSuit';
import { gearLines } from './gearLines';
import { ItemGetWayHelper } from './ItemGetWayHelper';
import { ItemGetWayItem } from './ItemGetWayItem';
import { ItemGetWaySkin } from './ItemGetWaySkin';
import { ItemGetWaySort } from './ItemGetWaySort';
import { THEMES } from './themes';

/** A suit that nobody wears. */
const SHOWN = 3;
/**
 * The height of ItemGetWayItem and the gap of the list in ItemGetWaySkin. The height of the scroll
 * is reckoned from both, so they must change together.
 */
const ROW = 72;
const GAP = 10;
/** More ways show that there is more below. */
const MOST = 3;
const HALF_MORE = 3.5;

/** Says where an item or a currency is to be had, and leads there. */
export class ItemGetWayView extends BaseWin<typeof ItemGetWaySkin> {
  static override skin: object = ItemGetWaySkin;
  static override readonly keepUnderVisible = true;

  override winName = Lang.GETWAY;
  /** The row of what it is about. */
  propDa: (Partial<ItemData> & { ItemNo: number | string }) | undefined;
  /** All ways; some may not be shown now. */
  getWayCnfs: ItemWayData[] = [];

  /** Puts the ways in order, and knows what they lead to. */
  protected readonly sorter = new ItemGetWaySort();

  /** Of an item by its number, or of a currency by its key. */
  static showView(no: number | string): void {
    Vopen('ItemGetWayView', no);
  }

  override initUI(): void {
    super.initUI();
    this.setTitle(this.winName);
    this.ui.groupBg.endBelow(this.ui.grpAll, 34);
    // The sorter returns its whole list and not just what is new, so the answer can replace
    // getWayCnfs.
    this.observe('ShopModel.postIsSell', (answer) => this.sortAgain(this.sorter.setOnShopIsSell(answer)));
    this.observe('RealmModel.postEctypeDailyBattleUI', (answer) => this.sortAgain(this.sorter.setOnEctypeDailyBattleUI(answer)));
    const { postNewOpenFunc, postUpdateIcon } = ActivateModel.ins();
    // Without kept ways nothing is redrawn, so rows that came through showWays alone are not
    // replaced by an empty list.
    this.refreshOn(() => this.getWayCnfs.length && this.setList(), postNewOpenFunc, postUpdateIcon);
  }

  override open(no: number | string): void {
    super.open();
    // Items go first. A key such as 'cash' becomes NaN, finds no item and is then looked up among
    // the currencies.
    const row: Partial<ItemData> | undefined = Conf.ItemData[Number(no)] ?? Conf.ItemVirtualData[no];
    if (AppVars.isMiniGmAudit && Conf.MiniGameNoItem[no]) return this.closeSelf();
    if (!row) {
      console.error(Log.LangLog[1129], no);
      return this.closeSelf();
    }
    // The number goes in last, so it is the one the caller gave, for a currency its key.
    // ItemGetWayJump reads it from here while the window is open.
    this.propDa = { ...row, ItemNo: no };
    // Both fields are written each time, so nothing of the former thing stays: 'cash' sets item_no
    // to 0 and item_tag to cash.
    Object.assign(this.sorter, no in Conf.ItemData ? { item_no: Number(no), item_tag: '' } : { item_no: 0, item_tag: `${no}` });
    this.showThing(no, row);
    this.setItemWayList(row);
    // Asked last, because sortList replaces the list of the sorter and would drop a shop way that
    // had been added before.
    call('ShopCtrl.sendIsSell', this.sorter.item_no, this.sorter.item_tag);
  }

  /** The ways of a thing, in their order. */
  setItemWayList({ ItemWay, ItemWayIsHide }: Partial<ItemData>): void {
    // These can be taken off the class because they call ItemGetWayHelper by its name and not
    // through this.
    const { filterCnfs, noFilterCnfsSort } = ItemGetWayHelper;
    // The clone keeps later changes to a way out of the tables. ItemWayIsHide drops the closed
    // ways; otherwise they follow the open ones.
    this.getWayCnfs = this.sorter.sortList(structuredClone(ItemWayIsHide ? filterCnfs(ItemWay) : noFilterCnfsSort(ItemWay)));
    this.setList();
  }

  private sortAgain(ways: ItemWayData[]) {
    this.getWayCnfs = ways;
    this.setList();
  }

  /** Shows those that can be gone now. */
  setList(): void {
    // Higher numbers go first, and on a tie the ways with a function number. Ways equal in both
    // keep their order, so the open ones stay ahead of the closed.
    const ways = this.getWayCnfs.filter(isShown).sort((a, b) => orderOf(b) - orderOf(a) || Number(!a.FuncOpenNo) - Number(!b.FuncOpenNo));
    this.showWays(ways);
  }

  /** The list is as high as its rows, up to a few. */
  protected showWays(ways: readonly unknown[]): void {
    const { list, scroll } = this.ui;
    const lines = ways.length > MOST ? HALF_MORE : ways.length;
    // Two rows give 72 * 2 + 10 = 154, and four give 277. With none the sum would be -10, so a
    // fixed height leaves room for the empty text.
    scroll.height = lines ? ROW * lines + GAP * (lines - 1) : 200;
    list.rows.replaceAll(ways);
  }

  private showThing(no: number | string, row: Partial<ItemData>) {
    const { item, labName, grpDesc } = this.ui;
    const isItem = no in Conf.ItemData;
    const { Kind = 1, SubKind = 0, Rare = 1, Info = '' } = row;
    const isGear = isItem && Kind > 2;
    item.data = Object.assign(new PropItemInfo(), { PropType: isItem ? 'item' : no, ItemNo: no, Rare, isCanClick: true });
    labName.text = PropItemInfo.getName(row);
    ColorUtil.setColorByQuality(labName, Rare);
    showLines(this.ui, isGear ? gearLines(Number(no), row) : linesOf(no, row));
    // Undefined hides the count. Gear and the kinds in UNCOUNTED have none, and a currency the
    // player has nothing of is hidden too.
    this.showHas(!isItem ? ownedMoney(`${no}`) : isGear || UNCOUNTED.includes(SubKind) ? undefined : BagModel.ins().getGoodsNumByNo(Number(no)));
    // Both branches below only add, so without this the words of the thing shown before would
    // stay.
    grpDesc.clear();
    if (MAGIC_ELF_EQUIP_NO.includes(Number(no)) || MAGIC_ELF_EQUIP_TYPE.includes(SubKind)) this.showElf(Number(no), row);
    else grpDesc.add(new EleDesc(Info, 'paper'));
  }

  /** What the dress of a magic elf adds, and what the whole dress does. */
  private showElf(no: number, { NoFormulaAttrNo = 0 }: Partial<ItemData>) {
    const { grpDesc, item } = this.ui;
    // Only attributes above zero get a line; a number that is not in the table gives no lines.
    const attrs = Object.entries(Conf.EquipNoFormulaAttrData[NoFormulaAttrNo]?.[0] ?? {}).filter(([, value]) => value > 0);
    item.isCanClick = false;
    const attr = attrs.map(([key, value]) => ({ key, value, isDark: false }));
    grpDesc.add(new TipEleAttrComponent({ attr, itemRenderer: TipsEleAttrItem_1 }));
    const equip = BagHelp.bagInfo({ ItemNo: no, Streng: call('RelicHelp.getMaxSteng', no) }), slot = call('RelicHelp.getSlotByItemNo', no);
    // The suit is reckoned with this one piece and an empty equipArr, so nothing the player wears
    // is passed in.
    const suit = call('RelicHelp.getSuitInfo', { type: SHOWN, slot, equip, equipArr: [], realSuit: true });
    for (const part of [new EleLine(), new EleMagicElfSuit(suit)]) grpDesc.add(part);
    grpDesc.add(new EleLine());
  }

  private showHas(count: number | undefined) {
    const { gpHas, hasNum } = this.ui;
    DisplayUtils.setVisibleAndLayout(gpHas, count !== undefined);
    hasNum.text = CommonUtils.transNum(count ?? 0);
  }
}

/**
 * A missing or zero sort_priority falls back to Priority, so the shop with 1000 stands before a
 * way with 9.
 */
const orderOf = ({ sort_priority, Priority }: ItemWayData) => sort_priority || Priority || 0;

/** Only moneys that the player has are counted. */
const ownedMoney = (key: string) => RoleModel.ins().getAttrValue(RoleHelper.getAttrId(key) ?? -1) || undefined;

/**
 * Asked at each setList and not when the ways are collected, so the answer is as new as the last
 * redraw.
 */
function isShown(way: ItemWayData): boolean {
  const { FuncOpenNo = 0, AutoHide, IsHideCtrl } = way;
  if (ItemGetWayItem.isTaken(way)) return false;
  // AutoHide matters for theme ways alone; one stays if either family leads to it now.
  if (AutoHide && THEMES.includes(FuncOpenNo) && ![2, 1].some((family) => ItemGetWayHelper.themeIsOpen(way, family))) return false;
  return !IsHideCtrl || mayEnterShop();
}
