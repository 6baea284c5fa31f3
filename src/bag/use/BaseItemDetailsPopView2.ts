import type { ItemData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { HeroModel } from '../../hero/HeroModel';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { PropItemInfo } from '../../records/PropItemInfo';
import { Toast } from '../../ui/toast/Toast';
import { BagCtrl } from '../BagCtrl';
import { BagHelp } from '../BagHelp';
import { BagModel } from '../BagModel';
import { ItemGetWayHelper } from '../ways/ItemGetWayHelper';
import { ItemGetWayJump } from '../ways/ItemGetWayJump';
import { BaseItemDetailsPopViewSkin2 } from './BaseItemDetailsPopViewSkin2';

/** Asks how many of a thing to use, or how often to merge fragments. */
export class BaseItemDetailsPopView2 extends BaseWin<typeof BaseItemDetailsPopViewSkin2> {
  static override skin: object = BaseItemDetailsPopViewSkin2;
  static override readonly keepUnderVisible = true;
  private no = 0;
  private row!: ItemData;

  /** Uses so many; of fragments, merges so often. */
  static useItem(no: number, count = 1): void {
    BagCtrl.ins().sendBagmsg(no, count * (BagHelp.getMergeCount(no) || 1));
  }

  /** Leads to where it is used; false when no way is open. */
  static showUseWay(no: number): boolean {
    const { UseWay } = Conf.ItemData[no]!;
    const [way, more] = ItemGetWayHelper.filterCnfs(UseWay);
    if (more) Vopen('ItemUseWayView', no);
    else if (way) ItemGetWayJump.jumpFun(way);
    else ItemGetWayHelper.cnfsShowMsg(UseWay);
    return !!way;
  }

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.btnUse, this.use);
  }

  override open({ item }: { item: BagItemInfo }): void {
    super.open();
    this.no = item.ItemNo;
    this.row = Conf.ItemData[item.ItemNo]!;
    const { labName, btnUse, slider } = this.ui;
    const { ItemName, Rare } = this.row;
    const word = BagHelp.getMergeTypeByNo(this.no) ? Lang.MERGE : Lang.MENU_USE_ITEM;
    this.setTitle(word);
    btnUse.label = word;
    labName.text = ItemName;
    ColorUtil.setColorByQuality(labName, Rare);
    const most = this.most;
    slider.updateSlider(most, most, this.showCount, this);
  }

  /** How many can be used, or how often merged. */
  private get most(): number {
    const owned = BagModel.ins().getGoodsNumByNo(this.no);
    const need = BagHelp.getMergeCount(this.no);
    return need ? Math.max(0, Math.min(Math.floor(owned / need), BagModel.ins().getMergeRoom(this.no))) : owned;
  }

  private showCount(count: number) {
    const { item, product, imgBecomes, labCount } = this.ui;
    const need = BagHelp.getMergeCount(this.no);
    const owned = BagModel.ins().getGoodsNumByNo(this.no);
    const icon = PropItemInfo.createCfgItem(this.no, owned)!;
    if (need) icon.needNum = need * Math.max(1, count);
    item.data = icon;
    product.data = productOf(this.row, count);
    for (const part of [product, imgBecomes]) DisplayUtils.setVisibleAndLayout(part, !!need);
    labCount.text = `${CommonUtils.transNum(count)}/${CommonUtils.transNum(this.most)}`;
  }

  private use() {
    const { no, most, row: { CanUse = 0, UseWay, RelaKey } } = this;
    const count = Math.min(this.ui.slider.getCurValue(), most);
    const need = BagHelp.getMergeCount(no);
    const isEnough = BagModel.ins().getGoodsNumByNo(no) >= need;
    if (isEnough && RelaKey?.MergeHeroNo && HeroModel.ins().heroBagNum <= 0) return Toast.popTip(Lang.HERO_BAG_MAX_MSG);
    if (!isEnough || count <= 0) return Toast.popTip(Lang.NOHAS_USE_NUM);
    if (CanUse > 1 && UseWay) {
      if (!BaseItemDetailsPopView2.showUseWay(no)) return;
    } else BaseItemDetailsPopView2.useItem(no, count);
    this.closeSelf();
  }
}

function productOf({ RelaKey }: ItemData, count: number): PropItemInfo | undefined {
  const { MergeHeroNo, MergeItemNo } = RelaKey ?? {};
  if (!MergeHeroNo) return MergeItemNo ? PropItemInfo.createCfgItem(MergeItemNo, count) : undefined;
  return PropItemInfo.createHeroItem({ HeroNo: MergeHeroNo, Rare: Conf.HeroData[MergeHeroNo]?.Rare });
}
