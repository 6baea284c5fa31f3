/*
 * Extends the celebration with a countdown of the time a lent skin has left. open asks for the
 * hero's skins a second time under its own $arg, and onFashionData passes each reply to the parent
 * first and then picks out that one for showValid.
 */
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { TimeDownController } from '../../framework/util/TimeDownController';
import { Span } from '../../framework/util/timeStyles';
import { FashionActivateView } from './FashionActivateView';
import { FashionCtrl } from './FashionCtrl';
import { GetFashionActType, type SkinReply } from './skinTypes';

/** The same for a skin that a card lends, with the time that it stays. */
export class FashionActivateLimTimeView extends FashionActivateView {
  private readonly countdown = new TimeDownController(this.ui.lblValid);

  override initUI(): void {
    super.initUI();
    this.ui.labGot.text = '限时试穿';
  }

  override open(itemNo: number): void {
    super.open(itemNo);
    // Must follow super.open, which finds the heroNo that is asked for.
    FashionCtrl.ins().getFashionInfoNew(this.heroNo, GetFashionActType.Activate_Experience);
  }

  override close(): void {
    super.close();
    this.countdown.stop();
  }

  protected override onFashionData(reply: SkinReply): void {
    super.onFashionData(reply);
    if (reply.$arg === GetFashionActType.Activate_Experience && reply.hero_no === this.heroNo) this.showValid(reply);
  }

  private showValid({ finfo }: SkinReply) {
    const { gpTime, imgTime, lblValid } = this.ui;
    // A skin missing from the reply counts as 0 seconds, which hides the time.
    const { left_time = 0 } = finfo.find(({ fashion_no }) => fashion_no === this.fashionNo) ?? {};
    this.countdown.stop();
    // -1 means that the skin stays for good: the group shows the fixed word and no countdown
    // starts. 0 hides the group, and 3600 starts an hour's count.
    gpTime.visible = imgTime.visible = left_time === -1 || left_time > 0;
    if (left_time === -1) lblValid.text = Lang.FOREVER;
    if (left_time <= 0) return;
    this.countdown.start(left_time * 1000, (_, ms) => {
      lblValid.text = DateUtils.getFormatBySecond(Math.round(ms / 1000), Span.DAYS_AND_CLOCK);
    });
  }
}
