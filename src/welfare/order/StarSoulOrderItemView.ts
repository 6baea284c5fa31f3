/*
 * Draws one level of an order as a row with its low reward, up to two high rewards and one button
 * for both sides. The states come ready-made in the row from StarSoulOrderModel; nothing is worked
 * out or changed here. A tap only sends the request, and the row looks different once new data is
 * set.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropType } from '../../records/PropType';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { rowBack, small } from '../../ui/kit/look';
import { StarSoulOrderCtrl } from './StarSoulOrderCtrl';
import { type OrderRow, RewardState } from './StarSoulOrderModel';

const item = { is: 'BasePropItem', midY: 0, scale: 0.92 } as const;

const taken = { is: 'Picture', top: 12, width: 40, height: 40, source: 'kit/check-on', touchable: false } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 118 },
  imgBack: rowBack,
  mark: { is: 'TrackMark', left: 8 },
  itemLow: { ...item, left: 92 },
  imgLow: { ...taken, left: 146 },
  itemHigh: { ...item, left: 216 },
  itemHigh2: { ...item, left: 316 },
  imgHigh: { ...taken, left: 370 },
  btnTake: { is: 'GreenButton', ...small, right: 16, midY: 0, label: '领 取' },
} satisfies Parts;

/** A level of an order: what it brings everybody, and what it brings who has bought the high side. */
export class StarSoulOrderItemView extends BaseItemRender<OrderRow, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // The row is read at the tap, so the request names the level shown at that moment.
    this.addTouchEvent(this.ui.btnTake, () => StarSoulOrderCtrl.ins().sendGetRewMsg(this.data.Id, this.data.type));
  }

  protected override dataChanged(): void {
    const { mark, itemLow, imgLow, itemHigh, itemHigh2, imgHigh, btnTake } = this.ui;
    const { Id, LowRew, HighRew, LowState, HighState, IsBuyHigh } = this.data, high = PropType.getFirstRewardList(HighRew);
    const canTake = LowState === RewardState.READY || HighState === RewardState.READY;
    mark.text = Id;
    // The low side needs no purchase, so it is CLOSED exactly while the level is not reached.
    mark.reached = LowState !== RewardState.CLOSED;
    itemLow.data = PropType.getFirstRewardList(LowRew)[0];
    itemHigh.data = high[0];
    itemHigh2.data = high[1];
    itemHigh2.visible = !!high[1];
    // High rewards stay visible but grey until the high side is bought.
    for (const part of [itemHigh, itemHigh2]) part.greyed = !IsBuyHigh;
    imgLow.visible = LowState === RewardState.TAKEN;
    imgHigh.visible = HighState === RewardState.TAKEN;
    btnTake.enabled = btnTake.red = canTake;
    // With the low side taken and the high side READY the button still offers to take; a level not
    // reached keeps that label too, but disabled.
    btnTake.label = !canTake && LowState === RewardState.TAKEN ? Lang.PICKED : Lang.PICK;
    ItemRendererEffect.pullDownAuto(this);
  }
}
