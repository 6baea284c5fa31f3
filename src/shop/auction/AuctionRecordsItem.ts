/*
 * Draws one row of the sales log from the deal that AuctionRecordsView puts into its list. The
 * look is declared in the skin, and dataChanged fills it again from this.data, so a row keeps
 * nothing of the deal it showed before. The winner field decides most of it: without one the price
 * is taken away and the words say that nobody wanted the thing.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DateUtils } from '../../framework/util/DateUtils';
import { Stamp } from '../../framework/util/timeStyles';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { full, onPaper } from '../../ui/kit/look';
import { ShopHelp } from '../ShopHelp';
import { AuctionHelp } from './AuctionHelp';
import type { Deal } from './AuctionModel';

const AuctionRecordsItemSkin = {
  self: { is: 'Self', percentWidth: 100, height: 92 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  imgOwn: { is: 'Picture', ...full, source: 'kit/row-own' },
  labName: { is: 'Label', ...onPaper.strong, left: 20, top: 14 },
  labTime: { is: 'Label', ...onPaper.note, size: 20, left: 20, top: 50 },
  labWinner: { is: 'Label', ...onPaper.body, right: 20, top: 14 },
  groupPrice: {
    is: 'Group', right: 20, top: 48, row: { gap: 6, alignY: 'middle' }, parts: {
      labKind: { is: 'Label', ...onPaper.note, size: 20 },
      groupSum: {
        is: 'Group', row: { gap: 4, alignY: 'middle' }, parts: {
          imgMoney: { is: 'Picture', width: 30, height: 30 }, labPrice: { is: 'Label', ...onPaper.strong, size: 22 },
        },
      },
    },
  },
} satisfies Parts;

/** Something that was sold, or that nobody has wanted. */
export class AuctionRecordsItem extends BaseItemRender<{ index: number; item: Deal }, typeof AuctionRecordsItemSkin> {
  static override skin: object = AuctionRecordsItemSkin;

  protected override dataChanged(): void {
    const { labName, labTime, labWinner, labKind, groupSum, imgMoney, labPrice, imgOwn } = this.ui;
    const { dealTime, itemNo, virtNo, amount, winner, buyPrice, bidPrice, priceTag } = this.data.item;
    // propData can be missing; the name is then left out and the colour is that of quality 0.
    const { propData } = AuctionHelp.getItemProps(itemNo, virtNo, amount);
    labTime.text = DateUtils.getFormatByTimeStamp(dealTime, Stamp.DAY_AND_TIME);
    labName.text = `${propData?.ItemName ?? ''} ×${CommonUtils.transNum(amount, 1)}`;
    ColorUtil.setColorByQuality(labName, propData?.Rare ?? 0);
    labWinner.text = winner || Lang.NOTHING;
    // A buyPrice counts before a bidPrice, here and in labPrice: 0 and 220 give the words for a
    // bid and "220".
    labKind.text = !winner ? Lang.AUCTION_NO_PLAYER : buyPrice ? Lang.AUCTION_TXT_BUY_PRICE : Lang.AUCTION_TXT_BID_PRICE;
    // Out of the layout as well as hidden, so that the sum takes no room beside labKind.
    groupSum.visible = groupSum.inLayout = !!winner;
    imgMoney.source = ShopHelp.currencyImgStr(AuctionHelp.moneyOf(priceTag));
    labPrice.text = `${buyPrice || bidPrice}`;
    // Own deals are told by name, and an empty winner never counts as the player.
    imgOwn.visible = !!winner && winner === RoleModel.ins().getAttrValue<string>(RoleAttr.Name);
  }
}
