import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { onSetback } from '../../framework/net/setback';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropItemInfo } from '../../records/PropItemInfo';
import { type RewardEntry, RewardHelp } from '../../records/RewardHelp';
import { Cost, type CostInfo } from '../cost/Cost';
import { ConfirmBuyUseMonWin } from '../dialog/ConfirmBuyUseMonWin';
import { ConfirmWin } from '../dialog/ConfirmWin';
import { across } from '../kit/look';
import { Toast } from '../toast/Toast';

/** As the server names them, or as the client has worked them out. */
type Things = readonly (RewardEntry | PropItemInfo)[];

/** Something that is given back, or set back. */
export interface Refund {
  thing?: PropItemInfo;
  /** Free where it is left out. */
  price?: CostInfo;
  /** What a player hears who cannot pay it; else he is led to where he gets more. */
  poor?: string;
  /** What the player must say yes to; {0} stands for the price. Without one it is done at once, and the server says who cannot pay. */
  question?: string;
  /** Asks what comes back. */
  preview: (show: (things?: Things) => void) => void;
  /** Does it. What then came is shown, unless the server shows it by itself. */
  send: (done: (things?: Things) => void) => void;
}

const ABOVE_BUTTON = 138;
const ABOVE_PRICE = 182;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 964, parts: {
      thing: { is: 'BasePropItemBigWithName', midX: 0, top: 84, in: { bare: { visible: false } } },
      head: { is: 'Heading', top: 268, in: { bare: { top: 88 } } },
      scroll: { is: 'ListBox', ...across, top: 320, bottom: ABOVE_BUTTON, in: { bare: { top: 140 } }, parts: {
        list: { is: 'List', rowClass: 'BasePropItem', grid: { gap: 22, gapY: 16, alignX: 'middle', pad: { top: 8 } } },
      } },
      costs: { is: 'CostRows', midX: 0, bottom: 122 },
      btnDo: { is: 'GoldButton', midX: 0, bottom: 34 },
    },
  },
} satisfies Parts<'bare'>;

const infosOf = (things: Things = []) =>
  things.flatMap((one) => (one instanceof PropItemInfo ? [one] : RewardHelp.disposeRewardInfo(one)));

/** Shows what comes back for a thing and what that costs, asks, and does it. Windows derive from it: `open` calls `offer`. */
export abstract class RefundWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private refund: Refund | null = null;
  private isShown = false;

  override initUI(): void {
    super.initUI();
    const { head, btnDo } = this.ui;
    head.text = Lang.REFUND_BACK;
    btnDo.label = Lang.REFUND_DO;
    if (!this.titNameSource) this.setTitle(this.winName || Lang.TIP_TITLE);
    this.addTouchEvent(btnDo, this.confirm);
    onSetback(this.noAnswer, this);
  }

  override close(): void {
    super.close();
    this.refund = null;
  }

  protected offer(refund: Refund): void {
    const { thing, btnDo, costs, scroll, list } = this.ui;
    this.refund = refund;
    this.isShown = btnDo.enabled = false;
    scroll.empty = '';
    scroll.bottom = refund.price ? ABOVE_PRICE : ABOVE_BUTTON;
    this.state = refund.thing ? '' : 'bare';
    thing.data = refund.thing ?? null;
    costs.show(refund.price ? [refund.price] : []);
    list.rows.replaceAll([]);
    refund.preview((things) => {
      if (this.refund !== refund) return;
      this.isShown = true;
      list.rows.replaceAll(infosOf(things));
      btnDo.enabled = list.rows.length > 0;
      scroll.empty = '还没有提升过，没有可以返还的材料';
    });
  }

  private confirm() {
    const { refund } = this;
    if (!refund) return;
    const { price, poor, question } = refund;
    const go = () => this.refund === refund && this.send(refund);
    if (!question) {
      if (price && !new Cost(price).isEnough) Vopen('ItemGetWayView', new Cost(price).key);
      return go();
    }
    // The picture of the money comes with its amount.
    const content = question.includes('{1}') ? question : question.replace('{0}', '{0}{1}');
    if (!price?.needNum) return ConfirmWin.showTips(question, go);
    const isPaid = !poor || new Cost(price).isEnough;
    const cbFun = isPaid ? ConfirmBuyUseMonWin.genCbFun(price, go) : (button: number) => button === 1 && Toast.popTip(poor);
    ConfirmBuyUseMonWin.show({ content, moneyInfo: price, btnLabels: [Lang.CANCEL, Lang.CONFIRM], cbFun });
  }

  private send(refund: Refund) {
    this.ui.btnDo.enabled = false;
    refund.send((things) => {
      if (this.refund === refund) this.closeSelf();
      const rewards = infosOf(things);
      if (rewards.length) Vopen('RewardView', { rewards });
    });
  }

  /** Nobody agrees to what he has not seen; else he can try again. */
  private noAnswer() {
    if (this.isShown) this.ui.btnDo.enabled = this.ui.list.rows.length > 0;
    else this.closeSelf();
  }
}
