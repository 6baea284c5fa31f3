/*
 * Shows what a gift contains and costs, and buys it once the player agrees. `open` takes the row
 * number in `LeagueChampionGiftBuy`, fills the window from that row and keeps the number for
 * `buy`. Both buttons close the window, and only the golden one goes on to pay.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { PropType } from '../../../records/PropType';
import { PayButton } from '../../../shop/offer/PayButton';
import { firstShort } from '../../../ui/cost/firstShort';
import { onPaper } from '../../../ui/kit/look';
import { PeakWinBase } from '../PeakWinBase';
import { showGiftPrice } from './showGiftPrice';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 430, title: '购买礼物', parts: {
      lblDesc: { is: 'Label', ...onPaper.heading, midX: 0, top: 96 },
      list: { is: 'List', rowClass: 'BasePropItem', midX: 0, top: 158, row: { gap: 20 } },
      btnCancle: { is: 'BlueButton', left: 50, bottom: 34, width: 250, label: '取 消' },
      btnBuy: { is: 'GoldButton', right: 50, bottom: 34, width: 250 },
    },
  },
} satisfies Parts;

/** Asks before a gift is bought. */
export class PeakGiftBuyConfirmView extends PeakWinBase<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  private id = 0;

  override initUI(): void {
    super.initUI();
    const { btnCancle, btnBuy } = this.ui;
    this.hideBtnClose();
    this.addTouchEvent(btnCancle, () => this.closeSelf());
    // The window closes first, so whatever the purchase opens does not lie under it. `buy` still
    // works then, because it needs nothing but `id`.
    this.addTouchEvent(btnBuy, () => {
      this.closeSelf();
      this.buy();
    });
  }

  override open(id: number): void {
    super.open();
    const { lblDesc, list, btnBuy } = this.ui, gift = Conf.LeagueChampionGiftBuy[id]!;
    this.id = id;
    lblDesc.text = StringUtils.format(Lang.PLATFORM_PEAK63, gift.GiftName);
    // A gift without a `RewardNo` shows an empty list.
    list.rows.replaceAll(gift.RewardNo ? PropType.getRewardList(gift.RewardNo) : []);
    showGiftPrice(btnBuy, gift);
  }

  /**
   * A row with a `ChongZhiId` is paid for through the pay button. For any other, the order is sent
   * only if `firstShort` finds nothing lacking for `Price` of `PriceType`.
   */
  private buy() {
    const { ChongZhiId, Price = 0, PriceType = 0 } = Conf.LeagueChampionGiftBuy[this.id]!;
    if (ChongZhiId) PayButton.buy(ChongZhiId);
    else if (!firstShort([{ type: PriceType, needNum: Price }])) this.ctrl.sendBuyGift(this.id);
  }
}
