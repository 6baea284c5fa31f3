/*
 * Turns a request for one or ten summons into a message to the server, or into the window that
 * tells why none is sent. Wishing draws take their own path through drawFromPond, with a camp and
 * a price to check. Other kinds pass a fixed row of checks in startDraw: isCanGetHero and the pool
 * id, then the price, then the camp. What is left goes straight to TavernCtrl, except advanced
 * draws paid in diamonds, which first pass the privilege offer and a purchase confirmation.
 */
import { BagModel } from '../../bag/BagModel';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { AppVars } from '../../framework/util/AppVars';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { Toast } from '../../ui/toast/Toast';
import { Money, TakeType, TavernConst } from './TavernConst';
import { TavernCtrl } from './TavernCtrl';
import { TavernHelper } from './TavernHelper';
import { TavernModel } from './TavernModel';
import { TavernPropInfo } from './TavernPropInfo';
import { tellShort } from './tellShort';

const hasPrivilege = () => [RoleAttr.HasYBLottery, RoleAttr.PrivilegeLuxury].some((id) => RoleModel.ins().getAttrValue(id));

/** Draws one hero or ten, unless something has to be said first. */
export function startDraw(takeType: number, count: number): void {
  if (takeType === TakeType.WISHING) return drawFromPond(count);
  const model = TavernModel.ins(), lotteryId = model.getTakeCardTypeId(takeType);
  if (!model.isCanGetHero(count) || lotteryId === null) return;
  model.takeType = takeType;
  const cost = new TavernPropInfo(), isTen = count === TavernConst.TEN_TAKE_CARD;
  // The checks below read isCanTake and itemNo from this object, so it has to be filled first.
  cost.refreshInfo(takeType, count);
  if (!cost.isCanTake && cost.itemNo) return tellShort(cost.itemNo);
  if (takeType === TakeType.ADVANCED && mustChooseCamp(lotteryId)) return void Vopen('TavernCampTipView');
  // An advanced draw paid with another item than diamonds is requested here without a question,
  // and so is a draw of another kind.
  if (takeType !== TakeType.ADVANCED || cost.itemNo !== Money.DIAMONDS) return TavernCtrl.ins().requestTakeCard(lotteryId, count);
  const buy = () => TavernHelper.showConfirmBuyUseView(takeType, lotteryId, isTen);
  if (hasPrivilege() || AppVars.isMiniGmAudit) buy();
  else offerPrivilege(buy);
}

function mustChooseCamp(lotteryId: number): boolean {
  const info = TavernModel.ins().getLotteryInfo(lotteryId), { AdvLotteryUpCardPool: from } = TavernHelper.LotteryCommonData;
  // The threshold itself counts: with a limit of 30, a player with 29 draws goes on and one with
  // 30 is stopped. A missing count is taken as 0.
  return !!info && !info.up_card_pool && !info.nerver_tips && (info.life_lottery_num ?? 0) >= from;
}

/** Who buys the privilege gets ten draws with it. */
function offerPrivilege(buy: () => void) {
  ConfirmWin.show({
    content: Lang.TAKE_CARD_PRIVA_TIPS, btnLabels: [Lang.WILFUL, Lang.GOBTN],
    cbFun: (button) => void (button === 0 ? buy() : Vmgr.jump2ViewById(Func.PRIVILEGE_SHOP)),
  });
}

function drawFromPond(count: number) {
  const camp = call('WishingPondModel.selectKind'), costs = call('WishingPondHelper.getWishingPondDrawCnfByType', 1);
  if (!camp) return Toast.popTip(Lang.SELECT_CAMP);
  const need = count === TavernConst.TEN_TAKE_CARD ? costs.TenDraw.amount : costs.OneDraw.amount, { itemNo } = costs.OneDraw;
  // Holding exactly the price is enough: with 10 needed, 10 pass and 9 open the window.
  if (BagModel.ins().getGoodsNumByNo(itemNo) < need) Vopen('ItemGetWayView', itemNo);
  else call('WishingPondCtrl.requestCampDraw', camp, count);
}
