import type { ItemData, ItemWayData } from '../../../build/types/tables';
import { frames } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { AppVars } from '../../framework/util/AppVars';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { Log } from '../../framework/util/Log';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { RoleHelper } from '../../role/RoleHelper';
import { RoleModel } from '../../role/RoleModel';
import { call } from '../../framework/event/features';
import { PropItemInfo } from '../../records/PropItemInfo';
import { UNCOUNTED } from '../bagConstants';
import { BagModel } from '../BagModel';
import { EleDesc } from '../tips/EleDesc';
import { linesOf, showLines, typeLine } from '../tips/tipLines';
import { ItemGetWayHelper } from './ItemGetWayHelper';
import { ItemGetWayItem } from './ItemGetWayItem';
import { ItemGetWaySkin } from './ItemGetWaySkin';
import { THEMES } from './themes';

const ROW = 72;
const GAP = 10;
/** More ways show that there is more below. */
const MOST = 3;
const HALF_MORE = 3.5;
const AROUND = 84 + 34;

/** Says where an item or a currency is to be had, and leads there. */
export class ItemGetWayView extends BaseWin<typeof ItemGetWaySkin> {
  static override skin: object = ItemGetWaySkin;
  static override readonly keepUnderVisible = true;

  override winName = Lang.GETWAY;
  /** The row of what it is about. */
  propDa: (Partial<ItemData> & { ItemNo: number | string }) | undefined;
  /** All ways; some may not be shown now. */
  getWayCnfs: ItemWayData[] = [];

  /** Of an item by its number, or of a currency by its key. */
  static showView(no: number | string): void {
    Vopen('ItemGetWayView', no);
  }

  override initUI(): void {
    super.initUI();
    this.setTitle(this.winName);
    this.ui.grpAll.on('resize', this.fit, this);
  }

  override open(no: number | string): void {
    super.open();
    const row: Partial<ItemData> | undefined = Conf.ItemData[Number(no)] ?? Conf.ItemVirtualData[no];
    if (AppVars.isMiniGmAudit && Conf.MiniGameNoItem[no]) return this.closeSelf();
    if (!row) {
      console.error(Log.LangLog[1129], no);
      return this.closeSelf();
    }
    this.propDa = { ...row, ItemNo: no };
    this.showThing(no, row);
    this.setItemWayList(row);
  }

  /** The ways of a thing, in their order. */
  setItemWayList({ ItemWay, ItemWayIsHide }: Partial<ItemData>): void {
    const { filterCnfs, noFilterCnfsSort } = ItemGetWayHelper;
    this.getWayCnfs = ItemWayIsHide ? filterCnfs(ItemWay) : noFilterCnfsSort(ItemWay);
    this.setList();
  }

  /** Shows those that can be gone now. */
  setList(): void {
    const { list, scroll } = this.ui;
    const ways = this.getWayCnfs.filter(isShown).sort((a, b) => orderOf(b) - orderOf(a) || Number(!a.FuncOpenNo) - Number(!b.FuncOpenNo));
    const lines = ways.length > MOST ? HALF_MORE : ways.length;
    scroll.height = lines ? ROW * lines + GAP * (lines - 1) : 200;
    list.rows.replaceAll(ways);
  }

  private showThing(no: number | string, row: Partial<ItemData>) {
    const { item, labName, grpDesc } = this.ui;
    const isItem = no in Conf.ItemData;
    const { Kind = 1, SubKind = 0, Rare = 1, EquipDsc, Info = '' } = row;
    const isGear = isItem && Kind > 2;
    item.data = Object.assign(new PropItemInfo(), { PropType: isItem ? 'item' : no, ItemNo: no, Rare, isCanClick: true });
    labName.text = PropItemInfo.getName(row);
    ColorUtil.setColorByQuality(labName, Rare);
    showLines(this.ui, isGear ? [typeLine(EquipDsc)] : linesOf(no, row));
    this.showHas(!isItem ? ownedMoney(`${no}`) : isGear || UNCOUNTED.includes(SubKind) ? undefined : BagModel.ins().getGoodsNumByNo(Number(no)));
    grpDesc.clear();
    grpDesc.add(new EleDesc(Info, 'paper'));
  }

  private showHas(count: number | undefined) {
    const { gpHas, hasNum } = this.ui;
    DisplayUtils.setVisibleAndLayout(gpHas, count !== undefined);
    hasNum.text = CommonUtils.transNum(count ?? 0);
  }

  /** The frame is as high as what it holds. */
  private fit() {
    frames.beforeDraw(() => (this.ui.groupBg.height = this.ui.grpAll.height + AROUND), this);
  }
}

const orderOf = ({ sort_priority, Priority }: ItemWayData) => sort_priority || Priority || 0;

/** Only moneys that the player has are counted. */
const ownedMoney = (key: string) => RoleModel.ins().getAttrValue(RoleHelper.getAttrId(key) ?? -1) || undefined;

function isShown(way: ItemWayData): boolean {
  const { FuncOpenNo = 0, AutoHide, IsHideCtrl } = way;
  if (ItemGetWayItem.isTaken(way)) return false;
  if (AutoHide && THEMES.includes(FuncOpenNo) && ![2, 1].some((family) => ItemGetWayHelper.themeIsOpen(way, family))) return false;
  return !IsHideCtrl || call('YYActsHelper.isShowEnterCtrl') === true;
}
