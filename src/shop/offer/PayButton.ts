import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { RoleCtrl } from '../../main/self/RoleCtrl';
import { PayConfigsHelper } from '../../role/PayConfigsHelper';
import { GoldButton } from '../../ui/kit/GoldButton';

/** What the button sells. */
export interface PayOffer {
  /** The row in `PayData`. */
  readonly id: number;
  /** Tells the server which of the goods of this row is meant; only coupons and free offers bring it there. */
  readonly tag?: string;
  /** Has a place for the price: "{0}元购买". */
  readonly words?: string;
  /** In the place of a price where there is none. */
  readonly free?: string;
  /** Why it cannot be had now: "已售罄", "未解锁". Then no tap is heard. */
  readonly closed?: string | undefined;
  /** Runs in the place of the purchase, where something has to be asked first. It ends with `buy`. */
  readonly ask?: (buy: () => void) => void;
}

/** Sells for real money, and says for how much. What costs nothing it takes at once, and is red until then. */
export class PayButton extends GoldButton {
  private offer: PayOffer | null = null;

  /** Pays for a row of `PayData`, or takes what is free. */
  static buy(id: number, tag = ''): void {
    if (PayConfigsHelper.getChargeRmb(id)) RoleCtrl.ins().pay(id, tag);
    else RoleCtrl.ins().requestBuyZero(id, tag);
  }

  show(offer: PayOffer): void {
    const { id, words = Lang.COST_MONEY, free = Lang.FREE, closed } = offer, price = PayConfigsHelper.getChargeRmb(id);
    this.offer = offer;
    this.label = closed ?? (price ? StringUtils.format(words, price) : free);
    this.enabled = !closed;
    this.red = !closed && !price;
  }

  protected override partsReady(): void {
    super.partsReady();
    this.on('tap', this.sell, this);
  }

  private sell() {
    if (!this.offer || this.offer.closed) return;
    const { id, tag, ask } = this.offer, buy = () => PayButton.buy(id, tag);
    if (ask) ask(buy);
    else buy();
  }
}
