/*
 * Drives the window that asks for a number before a bag item is used or fragments are merged.
 * Opening it stores the item, picks one of three looks, decides which groups and buttons are seen
 * and starts at the highest possible count. The step buttons then run through one method that
 * stores the count and rewrites the labels. The limits are read from the bag model each time they
 * are asked for, so they follow the bag while the window is open. Pressing use checks them again,
 * then either sends a message or leads to another view.
 */
import type { HeroData, ItemData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { feature } from '../../framework/event/features';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { PropItemInfo } from '../../records/PropItemInfo';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { ItemKind } from '../../records/itemKinds';
import { Toast } from '../../ui/toast/Toast';
import { BagCtrl } from '../BagCtrl';
import { BagHelp } from '../BagHelp';
import { BagModel } from '../BagModel';
import { ItemGetWayHelper } from '../ways/ItemGetWayHelper';
import { ItemGetWayJump } from '../ways/ItemGetWayJump';
import { BaseItemDetailsPopViewSkin2 } from './BaseItemDetailsPopViewSkin2';
import { hookYield, isHookItem } from './hookYield';

/** What is used, and which buttons there are. */
export interface UseOptions {
  item?: BagItemInfo;
  /** "hero" for heroes. */
  propType?: string;
  /** Can it be given to the forge? */
  isRecycleBtn?: boolean;
  /** Can it be used from here? */
  showButton?: boolean;
}

/** Nothing to choose, how many, or how many and what they yield. */
type Look = 'normalState' | 'soulState' | 'timeState';

const TEN = 10;
/** The forge buys things back there. */
const RECYCLING = 3;
/** How high the ground of the icons is. */
const WITH_PIECES = 232;
const WITHOUT = 202;
const { setVisibleAndLayout } = DisplayUtils;
const { transNum } = CommonUtils;

/** Asks how many of a thing to use, or how often to merge fragments. */
export class BaseItemDetailsPopView2 extends BaseWin<typeof BaseItemDetailsPopViewSkin2> {
  static override skin: object = BaseItemDetailsPopViewSkin2;
  static override readonly keepUnderVisible = true;
  private _bagInfo: BagItemInfo | null = null;
  private _data: Partial<ItemData> = {};
  /**
   * Counts merges where pieces are merged, single items otherwise. It is 0 when nothing can be
   * used, and the minus buttons leave that 0 alone.
   */
  private _useNum = 1;
  private no = 0;
  private look: Look = 'normalState';

  /** Uses so many; of fragments, merges so often. */
  static useItem(no: number, count = 1): void {
    // The message counts pieces, not merges: at 30 pieces a merge, 2 merges are sent as 60. A
    // merge count of 0 falls back to 1, so a plain item sends the count as it is.
    BagCtrl.ins().sendBagmsg(no, count * (BagHelp.getMergeCount(no) || 1));
  }

  /** Leads to where it is used; false when no way is open. */
  static showUseWay(no: number): boolean {
    const { UseWay } = Conf.ItemData[no]!;
    // Two ways are enough to decide: with a second one the player gets a list, with just one the
    // jump is made at once, and with none a message built from the unfiltered ways is shown.
    const [way, more] = ItemGetWayHelper.filterCnfs(UseWay);
    if (more) Vopen('ItemUseWayView', no);
    else if (way) ItemGetWayJump.jumpFun(way);
    else ItemGetWayHelper.cnfsShowMsg(UseWay);
    return !!way;
  }

  override initUI(): void {
    super.initUI();
    const { btnUse, btnRecycle, btnSource, addOne, reduceOne, reduceTen, maxBtn, groupBg, grpAll } = this.ui;
    btnRecycle.label = Lang.MENU_RECYCLE;
    btnSource.label = Lang.MENU_GET_WAY;
    maxBtn.label = Lang.BTN_MAX;
    this.addTouchEvent(btnUse, this.use);
    this.addTouchEvent(btnRecycle, () => this.leaveTo(() => Vopen('ForgeHouseView', RECYCLING)));
    this.addTouchEvent(btnSource, () => this.leaveTo(() => Vopen('ItemGetWayView', this.no)));
    this.addTouchEvent(reduceOne, () => this._useNum > 1 && this.choose(this._useNum - 1));
    // From 7 this would reach -3, so it is held at 1. The guard in front is needed too: at 0,
    // where nothing can be used, Math.max alone would raise the count to 1.
    this.addTouchEvent(reduceTen, () => this._useNum > 1 && this.choose(Math.max(1, this._useNum - TEN)));
    // canAdd has to come before the comparison with most. For fragments most is already capped by
    // the free room, so with the comparison first a full bag would just stop the button and the
    // player would never be asked where to go.
    this.addTouchEvent(addOne, () => this.canAdd() && this._useNum < this.most && this.choose(this._useNum + 1));
    this.addTouchEvent(maxBtn, () => this.canAdd() && this.choose(this.most));
    groupBg.endBelow(grpAll, 34);
  }

  override open({ item, propType = 'item', isRecycleBtn = false, showButton = false }: UseOptions): void {
    super.open();
    const { grpCount, labCount, btnUse, btnRecycle, btnSource } = this.ui;
    this._bagInfo = item ?? null;
    labCount.text = '0/0';
    // Hidden before the early returns below, so that an item without a config row doesn't keep the
    // buttons of the one shown before.
    for (const part of [grpCount, btnUse, btnRecycle, btnSource, this.ui.grpYield]) setVisibleAndLayout(part, false);
    if (!item) return;
    // Set before anything else is worked out, because owned, need and most look everything up by
    // this number.
    this.no = item.ItemNo;
    const icon = Object.assign(new PropItemInfo(), { ItemNo: this.no, PropType: propType, Rare: item.Rare, Num: item.Amount });
    const { propCnf } = PropItemInfo.getPropData(icon);
    if (!propCnf) return;
    this._data = propCnf as Partial<ItemData>;
    this.showThing(icon, propCnf as HeroData & ItemData);
    const isMerge = !!BagHelp.getMergeTypeByNo(this.no);
    btnUse.label = isMerge ? Lang.MERGE : Lang.MENU_USE_ITEM;
    this.setTitle(isMerge && !isRecycleBtn ? Lang.MERGE : Lang.MENU_USE_ITEM);
    this.look = lookOf(this._data, isMerge);
    // Reads most, which depends on _data.Kind, so it must follow the assignment of _data. Where
    // there is something to choose, the count starts at the maximum, not at 1.
    this._useNum = this.look === 'normalState' ? 1 : this.most;
    // Needs look, and may put _useNum back to 0, so it stands between choosing the first count and
    // showing it.
    this.setCountGroup(item, isMerge);
    setVisibleAndLayout(btnRecycle, isRecycleBtn && showButton);
    // Offered just to those who have too few pieces for one merge, and only if the item lists ways
    // to get it.
    setVisibleAndLayout(btnSource, isMerge && this.owned < this.need && !!this._data.ItemWay?.length);
    // Must come after setCountGroup, which may have made both visible again.
    if (!showButton) for (const part of [grpCount, btnUse]) setVisibleAndLayout(part, false);
    this.choose(this._useNum);
  }

  override close(): void {
    super.close();
    // canAdd answers false without an item, so a late tap on plus or max does nothing once the
    // window is closed.
    this._bagInfo = null;
  }

  private get owned() {
    return BagModel.ins().getGoodsNumByNo(this.no);
  }

  private get need() {
    return BagHelp.getMergeCount(this.no);
  }

  /** How many can be used, or how often merged. */
  private get most(): number {
    const { owned, need } = this;
    if (!need) return owned;
    const merges = Math.floor(owned / need);
    // With 95 pieces at 30 each, Math.floor gives 3 merges; room for 2 brings that down to 2. The
    // outer Math.max keeps the result from going below 0. Kinds other than fragments are not
    // limited by room.
    return this._data.Kind === ItemKind.FRAGMENT ? Math.max(0, Math.min(merges, BagModel.ins().getMergeRoom(this.no))) : merges;
  }

  /** Who has none, or can't use them here, has nothing to choose. */
  private setCountGroup({ Id }: BagItemInfo, isMerge: boolean) {
    const { grpCount, btnUse } = this.ui;
    const { CanUse = 0, OverLap = 1, Kind } = this._data;
    const { owned, need, most } = this;
    // Unlike most, this leaves out the room. A player with enough pieces but a full hero bag thus
    // still counts as ready and keeps an enabled button, and use can tell him what is in the way.
    const plain = CanUse && (need ? Math.floor(owned / need) : owned);
    const isReady = plain > 0 && !!Id;
    setVisibleAndLayout(btnUse, isReady || isMerge);
    // A single item gets the stepper only if CanUse is exactly 1 and it stacks. A merge item that
    // isn't ready still shows it, so the lack can be seen.
    setVisibleAndLayout(grpCount, isReady ? CanUse === 1 && OverLap > 1 : isMerge);
    btnUse.enabled = isReady && this.look !== 'normalState' && (most > 0 || Kind === ItemKind.FRAGMENT);
    if (most <= 0) this._useNum = 0;
  }

  private showThing(icon: PropItemInfo, row: HeroData & ItemData) {
    const { item, product, imgBecomes, labName, grpThings } = this.ui;
    const isHero = icon.PropType === 'hero';
    if (this.need) icon.needNum = this.need;
    grpThings.height = this.need ? WITH_PIECES : WITHOUT;
    item.data = icon;
    product.data = productOf(row);
    for (const part of [product, imgBecomes]) setVisibleAndLayout(part, !!product.data);
    labName.text = PropItemInfo.getName(row);
    // The rarity of the stack itself goes first; the config row is asked only when that is 0 or
    // unset.
    ColorUtil.setColorByQuality(labName, icon.Rare || row.Rare, isHero);
  }

  /** Shows that count, and what it costs and yields. */
  private choose(count: number) {
    const { labCount, labPieces, grpYield, imgYield, labYieldNum } = this.ui;
    const { most, need, owned, look } = this;
    this._useNum = count;
    // The shown count is cut to most, so the left number can't be greater than the right one.
    labCount.text = `${transNum(Math.min(count, most))}/${transNum(most)}`;
    labPieces.text = need ? `${transNum(need * count)} / ${transNum(owned)}` : '';
    setVisibleAndLayout(labPieces, !!need);
    // hookYield is asked only for items that stand for idle earnings. For the others the amount
    // stays 0, which hides the yield group below.
    const { icon, amount } = look === 'timeState' ? hookYield(this.no, this._data as ItemData, count) : { icon: '', amount: 0 };
    imgYield.source = icon || null;
    labYieldNum.text = transNum(amount);
    setVisibleAndLayout(grpYield, amount > 0);
  }

  /** Is there room for one more? Where there is none, the player is asked where to go. */
  private canAdd(): boolean {
    if (!this._bagInfo) return false;
    if (this._data.Kind !== ItemKind.FRAGMENT) return true;
    if (this.owned < this.need) return false;
    const type = BagHelp.getMergeTypeByNo(this.no);
    // Room matters for merge types 1 and 2 alone. With room for 2, a count of 1 may still grow,
    // while at 2 the window closes and the tip opens.
    if ((type !== 1 && type !== 2) || this._useNum < BagModel.ins().getMergeRoom(this.no)) return true;
    this.leaveTo(() => ConfirmWin.showMergeBagFullTip(type));
    return false;
  }

  private use() {
    const { no, _useNum: count, owned, need, _data: { Kind, CanUse = 0, UseWay, RelaKey } } = this;
    if (this.look === 'normalState') return this.closeSelf();
    if (Kind === ItemKind.FRAGMENT && owned < need) return Toast.popTip(Lang.NOHAS_USE_NUM);
    const places = feature('HeroModel')?.heroBagNum ?? 0;
    // Each merge is counted as one hero, so 3 merges need 3 places. If the hero feature isn't
    // there, places is 0 and the merge is refused.
    if (Kind === ItemKind.FRAGMENT && RelaKey?.MergeHeroNo && (places <= 0 || count > places)) return Toast.popTip(Lang.HERO_BAG_MAX_MSG);
    if (this.most <= 0 || count <= 0) return Toast.popTip(Lang.NOHAS_USE_NUM);
    if (CanUse > 1 && UseWay) {
      // The window stays open when no way is open, so the player can still read the item.
      if (!BaseItemDetailsPopView2.showUseWay(no)) return;
    } else BaseItemDetailsPopView2.useItem(no, Math.min(count, this.most));
    this.closeSelf();
  }

  private leaveTo(go: () => void) {
    // Closes first, so the next view doesn't open beneath this one. Closing leaves no as it is, so
    // the callbacks can still read it.
    this.closeSelf();
    go();
  }
}

function lookOf(row: Partial<ItemData>, isMerge: boolean): Look {
  if (row.Kind !== ItemKind.GOODS) return isMerge ? 'soulState' : 'normalState';
  if (isHookItem(row)) return 'timeState';
  return row.CanUse ? 'soulState' : 'normalState';
}

/**
 * A hero goes before an item if both are set. Undefined means there is no product, and showThing
 * then hides the arrow along with the second icon.
 */
function productOf({ RelaKey }: Partial<ItemData>): PropItemInfo | undefined {
  const { MergeHeroNo, MergeItemNo } = RelaKey ?? {};
  if (!MergeHeroNo) return MergeItemNo ? PropItemInfo.createCfgItem(MergeItemNo, 1) : undefined;
  return PropItemInfo.createHeroItem({ HeroNo: MergeHeroNo, Rare: Conf.HeroData[MergeHeroNo]?.Rare });
}
