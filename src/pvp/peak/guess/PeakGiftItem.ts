/*
 * Shows one gift in one of two states: `has` with a counter and a button to give, `no` with a
 * button to buy. `dataChanged` counts the player's stock in the bag, picks the state and sets the
 * counter back to 1. Giving is only announced through the model, as the receiver is known to
 * `PeakGiftPanel`, while buying goes to the pay button or to a window that asks first.
 */
import type { Parts } from '../../../engine';
import { BagModel } from '../../../bag/BagModel';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { Vopen } from '../../../framework/view/ViewMgr';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { PropType } from '../../../records/PropType';
import { PayConfigsHelper } from '../../../role/PayConfigsHelper';
import { PayButton } from '../../../shop/offer/PayButton';
import { fitWords } from '../../../ui/kit/fitWords';
import { onInk } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { PeakHelper } from '../PeakHelper';
import { PeakItemBase } from '../PeakItemBase';
import { showGiftPrice } from './showGiftPrice';

export interface PeakGift {
  /** Its row in `LeagueChampionGiftBuy`. */
  readonly id: number;
  /** Is it sold out? */
  readonly limit: boolean;
  readonly sort: number;
}

const WIDTH = 178;
const NAME = 20;
/**
 * Hidden unless the state is `has`; the parts with `offered` are hidden unless it is `no`.
 */
const owned = { visible: false, in: { has: { visible: true } } } as const;
const offered = { visible: false, in: { no: { visible: true } } } as const;
const step = { ...owned, top: 94, width: 56, height: 56 } as const;
const button = { midX: 0, bottom: 8, width: WIDTH - 20, height: 58 } as const;

const skin = {
  self: { is: 'Self', width: WIDTH, height: 222 },
  imgBack: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/row-ink' },
  item: { is: 'BasePropItem', midX: 0, top: 6, scale: 0.86 },
  btnReduce: { is: 'MinusButton', ...step, left: 8 },
  lblUse: { is: 'Label', ...onInk.heading, ...owned, midX: 0, top: 106 },
  btnAdd: { is: 'PlusButton', ...step, right: 8 },
  btnGive: { is: 'GoldButton', ...button, ...owned, label: '赠送' },
  lblName: { is: 'Label', ...onInk.body, size: NAME, ...offered, midX: 0, top: 108 },
  btnBuy: { is: 'BlueButton', ...button, ...offered },
  imgSoldOut: { is: 'Badge', midX: 0, bottom: 20, width: 110, text: '已售罄', visible: false },
} satisfies Parts<'has' | 'no'>;

/** A gift for a player: the viewer has some and chooses how many he gives, or can buy it. */
export class PeakGiftItem extends PeakItemBase<PeakGift, typeof skin> {
  static override skin: object = skin;
  private have = 0;
  /**
   * How many would be given, from 0 up to `have`.
   */
  private use = 0;

  protected override addEvents(): void {
    const { btnReduce, btnAdd, btnGive, btnBuy } = this.ui;
    this.addTouchEvent(btnReduce, () => this.setUse(this.use - 1));
    // With nothing in the bag the plus button shows where the gift can be had. This happens for
    // gifts without a `RewardNo`, which stay in the state `has` even at 0.
    this.addTouchEvent(btnAdd, () => (this.have ? this.setUse(this.use + 1) : Vopen('ItemGetWayView', this.cnf.GiftNo)));
    this.addTouchEvent(btnGive, () => {
      if (PeakHelper.isOpen) this.model.doGive(this.data.id, this.use);
      else Toast.popTip(Lang.PLATFORM_PEAK68);
    });
    this.addTouchEvent(btnBuy, () => this.buy());
  }

  protected override dataChanged(): void {
    const { item, lblName, btnBuy, imgSoldOut } = this.ui, { data: { limit }, cnf: { GiftNo, GiftName, RewardNo } } = this;
    // What is counted in the bag: the first item of the reward if the gift is sold as one,
    // otherwise the item `GiftNo` itself.
    const thing = RewardNo ? PropType.getRewardList(RewardNo)[0]! : PropItemInfo.createCfgItem(GiftNo, 0)!;
    this.have = BagModel.ins().getGoodsNumByNo(thing.ItemNo);
    // Three in the bag give `has`. None gives `no` if there is a `RewardNo`, and `has` if there is
    // not, because then there is nothing to buy here.
    this.state = this.have || !RewardNo ? 'has' : 'no';
    thing.isCanClick = true;
    item.data = thing;
    item.setItemNum(this.have, true);
    // Has to follow `have`, which limits it: with an empty bag the 1 becomes 0.
    this.setUse(1);
    lblName.text = GiftName;
    fitWords(lblName, NAME, WIDTH - 16, 30);
    imgSoldOut.visible = this.state === 'no' && limit;
    // A sold-out gift loses its buy button, and in the state `no` the badge stands in its place.
    // One that the player still owns can be given as before.
    if (limit) btnBuy.visible = false;
    showGiftPrice(btnBuy, this.cnf);
  }

  private get cnf() {
    return Conf.LeagueChampionGiftBuy[this.data.id]!;
  }

  private setUse(count: number) {
    // With 3 in the bag, 4 becomes 3 and -1 becomes 0.
    this.use = Math.max(0, Math.min(this.have, count));
    this.ui.lblUse.text = `${this.use}`;
  }

  private buy() {
    const { data: { id, limit }, cnf: { ChongZhiId } } = this;
    if (!PeakHelper.isOpen) Toast.popTip(Lang.PLATFORM_PEAK69);
    else if (limit) return;
    else if (ChongZhiId && !PayConfigsHelper.getChargeRmb(ChongZhiId)) PayButton.buy(ChongZhiId);
    else Vopen('PeakGiftBuyConfirmView', id);
  }
}
