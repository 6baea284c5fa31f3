import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { PropItemInfo } from '../../records/PropItemInfo';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { Toast } from '../../ui/toast/Toast';
import { fightNeeded } from './auctionRules';

const DIAMONDS = 'realyuanbao';
/** In full below ten thousand. */
const SHORT = 1;

/** What is for sale, as icons and words show it. */
export class AuctionHelp {
  static getItemProps(itemNo = 0, virtNo = '', amount = 1) {
    const propItem = itemNo ? PropItemInfo.createCfgItem(itemNo, amount) : PropItemInfo.createVirtualdItem(virtNo, amount);
    return { propItem, propData: Conf.ItemData[itemNo] ?? Conf.ItemVirtualData[virtNo] };
  }

  /** The key of the money that a price is paid with. */
  static moneyOf = (priceTag?: string): string => priceTag || DIAMONDS;

  static getFightNeed(): number {
    return fightNeeded(Conf.AuctionFightLimit, GameSceneModel.ins().serverOpenDay);
  }

  /** Was the player's line-up ever strong enough to take part? He is told if not. */
  static checkFight(): boolean {
    const need = AuctionHelp.getFightNeed(), isMet = RoleModel.ins().getAttrValue(RoleAttr.CamMaxScore) >= need;
    if (!isMet) Toast.popTip(StringUtils.format(Lang.AUCTION_FIGHT_NOT_MEET, CommonUtils.transNum(need, SHORT)));
    return isMet;
  }
}
