/*
 * Shows a pack that costs diamonds and sends the request to buy it as soon as its button is
 * tapped. While some are left the row shows the count, the price and the button; once it is sold
 * out, a badge takes their place. The test for that is shared with the page, which sorts by it, so
 * look and order agree.
 */
import type { themeactivity } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { RewardHelp } from '../../records/RewardHelp';
import { MoneyType } from '../../role/MoneyType';
import { RoleModel } from '../../role/RoleModel';
import { onPaper, rowBack } from '../../ui/kit/look';
import { ThemeActBaseItemRender } from '../theme/ThemeActBaseItemRender';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 178 },
  imgBack: rowBack,
  labTitle: { is: 'Label', ...onPaper.heading, size: 26, left: 22, top: 14 },
  labLimit: { is: 'Label', ...onPaper.note, right: 150, top: 18, text: '限购' },
  lblLimitNum: { is: 'Label', ...onPaper.strong, size: 22, right: 100, top: 18 },
  list: { is: 'List', rowClass: 'BasePropItem', left: 20, bottom: 14, row: { gap: 10 } },
  btnBuy: { is: 'GoldButton', right: 20, bottom: 24, width: 176, height: 70 },
  imgMoney: { is: 'Picture', right: 140, bottom: 42, width: 38, height: 38, touchable: false },
  imgSold: { is: 'Badge', right: 44, bottom: 46, height: 34, colour: 'blue', text: '已售罄' },
} satisfies Parts;

export type UpgradeGift = themeactivity.UpgradeGift;

/**
 * With a limit of 2 a pack is open at 0 and 1 bought, and sold out from 2 on.
 */
export const isSoldOut = ({ buy_num, limit }: UpgradeGift): boolean => buy_num >= limit;

/** A pack for diamonds. It is bought at once. */
export class UpgradeGiftItem extends ThemeActBaseItemRender<UpgradeGift, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { _ctrl, _model, tabInfo } = this;
    // `this.data` is read at the tap, so the request names the pack that the row holds then.
    this.addTouchEvent(this.ui.btnBuy, () => _ctrl.requestBuyUpgradeGift(_model.getThemetId(), tabInfo.tab_no, this.data.id));
  }

  protected override dataChanged(): void {
    const { labTitle, labLimit, lblLimitNum, list, btnBuy, imgMoney, imgSold } = this.ui;
    const { title, needyb, limit, buy_num, rinfo } = this.data, isSold = isSoldOut(this.data);
    labTitle.text = title;
    lblLimitNum.text = `${buy_num}/${limit}`;
    // The picture of the money is no part of the button, so it has to be hidden along with it.
    labLimit.visible = lblLimitNum.visible = btnBuy.visible = imgMoney.visible = !isSold;
    imgSold.visible = isSold;
    btnBuy.label = `  ${needyb}`;
    imgMoney.source = RoleModel.ins().getRoleImgByAttr(MoneyType.RealYuanBao) ?? null;
    list.rows.replaceAll(RewardHelp.allRewardInfo(rinfo));
  }
}
