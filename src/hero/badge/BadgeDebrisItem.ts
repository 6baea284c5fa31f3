/*
 * A row for one kind of badge fragment, with a bar of how many are there and a button for the next
 * step. The getters work out from the model what the fragments are good for: waking the badge,
 * raising its star or being melted. dataChanged and onDo both rely on them, so label and action
 * must be kept in step.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { PropItemInfo } from '../../records/PropItemInfo';
import { onPaper, rowBack, small } from '../../ui/kit/look';
import { BadgeCtrl } from './BadgeCtrl';
import { BadgeModel } from './BadgeModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 126 },
  imgBack: rowBack,
  item: { is: 'BasePropItem', left: 16, midY: 0 },
  labName: { is: 'Label', ...onPaper.heading, size: 26, left: 130, top: 24 },
  bar: { is: 'Bar', left: 130, bottom: 28, width: 290 },
  btnDo: { is: 'GreenButton', ...small, right: 18, midY: 0 },
} satisfies Parts;

/** Fragments of a badge: they wake it, or give it a star more. When it has all its stars they can be melted. */
export class BadgeDebrisItem extends BaseItemRender<BagItemInfo, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnDo, this.onDo);
  }

  protected override dataChanged(): void {
    const { item, labName, bar, btnDo } = this.ui, { ItemNo, Amount } = this.data, { info, need } = this, isFull = !need;
    const { ItemName = '', Rare = 1 } = Conf.ItemData[ItemNo] ?? {};
    item.data = PropItemInfo.createCfgItem(ItemNo, 0);
    labName.text = ItemName;
    ColorUtil.setColorByQuality(labName, Rare);
    // A need of 0 is taken as 1, so that the bar has a range. With 45 of 30 the bar stops at 30 of
    // 30, gold, and the label says 45/30; with 5 and no need the bar is full and the label says 5.
    Object.assign(bar, { max: need || 1, value: Math.min(Amount, need || 1), colour: Amount >= need ? 'gold' : 'blue' });
    bar.ui.label.text = isFull ? `${Amount}` : `${Amount}/${need}`;
    const owned = this.isSpare ? Lang.MENU_RECYCLE : Lang.MENU_UPSTAR;
    btnDo.label = info.data ? owned : this.canWake ? Lang.ACTIVE : Lang.MENU_GET_WAY;
    btnDo.red = this.canWake || this.isSpare || BadgeModel.ins().getRedPoint(1, info.badgeNo, 1);
  }

  private get info() {
    // The fragment's table entry names its badge; without one the badge number is 0.
    return BadgeModel.ins().infoOf(Conf.ItemData[this.data.ItemNo]?.RelaKey?.BadgeNo ?? 0);
  }

  /** So many bring the badge further; 0 where they don't. */
  private get need(): number {
    // An owned badge at star 2 takes the count from the row of star 3. Where that row is missing
    // the need is 0, which dataChanged takes as full.
    const { data, star, cfg, getStarCfg } = this.info;
    return data ? (getStarCfg[star + 1]?.DebrisCnt ?? 0) : cfg.NeedItemCnt;
  }

  private get canWake(): boolean {
    return !this.info.data && this.data.Amount >= this.need;
  }

  private get isSpare(): boolean {
    return BadgeModel.ins().isStarMax(this.info.badgeNo);
  }

  /**
   * isSpare is asked first because a badge with all its stars is owned too, and would otherwise
   * open BadgeUpView instead of being melted. Last comes the case of too few fragments, which
   * leads to the ways to get them.
   */
  private onDo() {
    const { info } = this;
    if (this.isSpare) BadgeCtrl.ins().sendMelt(info.badgeNo);
    else if (info.data) Vopen('BadgeUpView', info, false);
    else if (this.canWake) BadgeCtrl.ins().sendActivity(info.badgeNo);
    else Vopen('ItemGetWayView', this.data.ItemNo);
  }
}
