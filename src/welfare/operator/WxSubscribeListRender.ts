/*
 * Draws one row of the subscription list and handles its button: the host is asked for permission,
 * and a yes goes to the server through WxSubscribeCtrl.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { isOffered, platform } from '../../login/host/WebPlatform';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { onPaper, rowBack, small } from '../../ui/kit/look';
import { WxSubscribeCtrl } from './WxSubscribeCtrl';
import type { SubscribeRow } from './WxSubscribeModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 92 },
  imgBack: rowBack,
  labName: { is: 'Label', ...onPaper.strong, left: 24, midY: 0 },
  btnSubscribe: { is: 'BlueButton', ...small, right: 16, midY: 0 },
} satisfies Parts;

/** A message of the host. */
export class WxSubscribeListRender extends BaseItemRender<SubscribeRow, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnSubscribe, this.subscribe);
  }

  protected override dataChanged(): void {
    this.ui.labName.text = this.data.Name;
    this.ui.btnSubscribe.label = Lang.WX_SUBCRIBE_BTN;
    ItemRendererEffect.pullDownAuto(this);
  }

  /** The host asks the player; the server hears only of a yes. */
  private subscribe() {
    // The number is read before the host asks, so a late answer still names the tapped message
    // even if this row has been given other data by then.
    const { no } = this.data, add = () => WxSubscribeCtrl.ins().sendSubscribeAdd(no);
    if (!isOffered('subscribeMessage')) return;
    // Without an openId the host is not asked and the server is told at once; a refusal does
    // nothing.
    if (platform().openId) platform().subscribeMessage(no, add, () => {});
    else add();
  }
}
