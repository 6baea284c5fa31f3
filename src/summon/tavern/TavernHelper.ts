/*
 * Reads the draw tables and works out what a draw costs. Four getters choose between the usual
 * tables and those of a shielded host, and TavernModel looks its rows up through them. One
 * calculation checks friendship points, items, points and diamonds against what the player has.
 * The purchase dialog takes its amount from the same calculation and, once confirmed, sends the
 * draw through TavernCtrl.
 */
import type { Lottery, LotteryRules, PoolHero, RatedHero } from '../../../game/tables/shared';
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { PropItemInfo } from '../../records/PropItemInfo';
import { PropType } from '../../records/PropType';
import { MoneyType } from '../../role/MoneyType';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { ConfirmBuyUseMonWin } from '../../ui/dialog/ConfirmBuyUseMonWin';
import { TakeType, TavernConst } from './TavernConst';
import { TavernCtrl } from './TavernCtrl';
import { TavernModel } from './TavernModel';

type LotteryCost = Lottery['oneComsume'];

const POINTS = 'icon/funcicons/summon.png';

/** What the tables say of draws, and what they cost. */
export class TavernHelper {
  /**
   * The host is asked at every read, so a row kept from earlier may belong to the other set of
   * tables.
   */
  static get LotteryTypeData(): Readonly<Record<number, Lottery>> {
    return CommonUtils.IsMiniGameShield ? Conf.LotteryTypeData261 : Conf.LotteryTypeData;
  }

  static get LotteryCommonData(): LotteryRules {
    return CommonUtils.IsMiniGameShield ? Conf.LotteryCommonData261 : Conf.LotteryCommonData;
  }

  static get CardPoolData(): Readonly<Record<number, readonly PoolHero[]>> {
    return CommonUtils.IsMiniGameShield ? Conf.CardPoolData261 : Conf.CardPoolData;
  }

  static get CardPoolRaritynumData(): Readonly<Record<number, readonly RatedHero[]>> {
    return CommonUtils.IsMiniGameShield ? Conf.CardPoolRaritynumData261 : Conf.CardPoolRaritynumData;
  }

  /** What a draw costs the player now: items first, diamonds where they are short. */
  static getPropIconAndNum(cost: LotteryCost, takeType: number): { iconUrl: string; num: number; isEnough: boolean } {
    const role = RoleModel.ins(), moneyIcon = (money: number) => role.getRoleImgByAttr(money) ?? '';
    if (takeType === TakeType.FRIENDSHIP) {
      const num = cost.FriendHert ?? 0;
      return { iconUrl: moneyIcon(MoneyType.FriendShip), num, isEnough: role.getAttrValue(RoleAttr.FriendShip) >= num };
    }
    // Only the first item of the list counts. A cost without items is taken as one in points.
    const item = cost.ItemList?.[0];
    if (!item) {
      const num = cost.Integral ?? 0;
      return { iconUrl: POINTS, num, isEnough: TavernModel.ins().tavernMainInfo.Integral >= num };
    }
    const hasItems = BagModel.ins().getGoodsNumByNo(item.itemNo) >= item.amount, diamonds = cost.RealYuanbao;
    // Diamonds step in only when the items are short and the row names a diamond price. At a cost
    // of 10 items or 2000 diamonds, a player with 9 items gets 2000 diamonds; without a diamond
    // price he gets 10 items and isEnough false.
    if (hasItems || !diamonds) return { iconUrl: PathUtil.getSmallIconPath(item.itemNo), num: item.amount, isEnough: hasItems };
    const isEnough = role.getAttrValue(RoleAttr.RealYuanBao) >= diamonds;
    return { iconUrl: moneyIcon(MoneyType.RealYuanBao), num: diamonds, isEnough };
  }

  /** Asks for the diamonds of a draw, and draws. */
  static showConfirmBuyUseView(takeType: number, lotteryId: number, isTen: boolean): void {
    const row = TavernModel.ins().getTypeConfig(takeType)?.cnf;
    if (!row) return;
    // For a draw paid in items, this is the diamond price only while the items are short, so the
    // dialog belongs after that check; with enough items it would be the item amount.
    const { num: needNum } = TavernHelper.getPropIconAndNum(isTen ? row.tenComsume : row.oneComsume, takeType);
    const count = isTen ? TavernConst.TEN_TAKE_CARD : TavernConst.ONCE_TAKE_CARD;
    // The first two places are filled with their own marks, so that they are still there for the
    // dialog. Gift and count go in as the third and fourth.
    const withGift = () => StringUtils.format(Lang.SUPER_CARD_TIPS1, '{0}', '{1}', giftOf(row, isTen), count);
    ConfirmBuyUseMonWin.show({
      // The dialog itself puts the icon and the price in.
      content: takeType === TakeType.ADVANCED ? withGift() : Lang.SUPER_CARD_TIPS,
      moneyInfo: { type: MoneyType.RealYuanBao, needNum, showAdd: true },
      cbFun: (button) => button === 1 && TavernCtrl.ins().requestTakeCard(lotteryId, count),
    });
  }
}

/** What is bought with the diamonds, in words. */
function giftOf({ YuanbaoReward }: Lottery, isTen: boolean): string {
  const gifts = PropType.getRewardList((isTen ? YuanbaoReward?.ten : YuanbaoReward?.one) ?? 0);
  // Outside Chinese a space parts number and name; the gifts themselves are joined without one.
  const gap = CommonUtils.getIsCn() ? '' : ' ';
  return gifts.map((gift) => `${gift.Num}${gap}${PropItemInfo.getPropData(gift).name}`).join('');
}
