import type { sent } from '../../build/types/messages';
import { BaseController } from '../framework/event/BaseController';
import { utilHooks } from '../framework/util/utilHooks';
import { Vopen } from '../framework/view/ViewMgr';
import { ConfirmWin } from '../ui/dialog/ConfirmWin';
import { ItemKind } from '../records/itemKinds';
import { RewardModel } from '../ui/reward/RewardModel';
import { uiHooks } from '../ui/uiHooks';
import { BagModel } from './BagModel';
import { showUnlocked } from './showUnlocked';
import { TipWin } from './TipWin';

/** Why fragments can not be merged. */
const NO_HERO_PLACE = 1;
const NO_PLACE = 2;

/** Hears what comes into the bag and leaves it, and asks for what the player does with it. */
export class BagCtrl extends BaseController<BagModel> {
  constructor() {
    super(BagModel.ins());
    const { model } = this;
    utilHooks.showVirtualTips = TipWin.showVirtualTips;
    utilHooks.showItemTipsByNo = TipWin.showItemTipsByNo;
    Object.assign(uiHooks, {
      itemsHeld: (no) => this.model.getGoodsNumByNo(no),
      itemsChanged: () => this.model.on('BAG_INFO_CAHNGE', 'BAG_EQUIP_INFO_CAHNGE'),
      showTips: (info) => TipWin.showTips(info),
      showItemTips: (info) => TipWin.showItemTips(info),
    } satisfies Partial<typeof uiHooks>);
    this.listen(13, ({ iinfo }) => {
      if (iinfo?.length) model.bagInfo = iinfo;
    });
    this.listen(27, ({ iinfo }) => {
      if (iinfo) model.addItem(iinfo);
    });
    this.listen(1040, ({ iinfo }) => {
      if (iinfo?.length) model.addItems(iinfo);
    });
    this.listen(17, (push) => model.delItem(push));
    this.listen(1039, ({ ids }) => {
      if (ids?.length) model.delItems(ids);
    });
    this.listen(44, (push) => model.changeInt(push));
    this.listen(45, (push) => model.changeString(push));
    this.listen(975, (push) => model.tabAllNum(push));
    this.listen(2043, (push) => model.postMultiplePush(push));
    this.listen(2547, (push) => model.getTransDescCB(push));
  }

  /** Uses items or merges fragments: so many are used up. What they give arrives by itself. */
  sendBagmsg(itemno: number, use_cnt: number): void {
    this.send(47, { itemno, use_cnt }, (reply) => showUnlocked(reply));
  }

  /** Forges so many of a piece. */
  requestForgeMsg(itemno: number, forge_cnt: number): void {
    this.send(521, { itemno, forge_cnt }, () => this.model.forgeBack());
  }

  /** Asks what all pieces of a kind would become. */
  requestForgeInfomsg(sub_kind: number): void {
    this.send(522, { sub_kind }, (reply) => this.model.forgeInfoBack(reply));
  }

  /** Forges them. */
  requestOneForgeKeymsg(sub_kind: number): void {
    this.send(520, { sub_kind }, (reply) => this.model.oneForgeBack(reply));
  }

  /** Opens gifts of which the player has chosen what is inside. */
  requestChosemsg(item_no: number, citem: sent.item.ChosenItem[]): void {
    this.send(632, { item_no, citem }, ({ rinfo }) => RewardModel.ins().showRewardInfo(rinfo));
  }

  sendSellEquips(se_info: sent.item.SoldStack[]): void {
    this.send(2251, { se_info }, (reply) => this.model.onSellEquips(reply));
  }

  /** Uses a stack once more that can be used several times; its steps arrive by themselves. */
  sendUseMultipleMsg(item_id: number, cnt_no: number): void {
    // Who does not wait for an answer does not hear a refusal either.
    this.send(2044, { item_id, cnt_no }, () => {});
  }

  /** Shows what all fragments together would become. */
  reqOneSynmsg(): void {
    this.send(728, {}, (reply) => {
      if (reply.type === NO_PLACE && reply.bag_type === ItemKind.SOUL_JADE) ConfirmWin.showMergeBagFullTip(2);
      else if (reply.type === NO_HERO_PLACE) ConfirmWin.showMergeBagFullTip(1);
      else Vopen('BagSynthesisPropView', reply);
    });
  }

  /** Merges them. */
  sendOneSynmsg(): void {
    this.send(729, {}, () => this.model.oneSynBack());
  }

  /** Asks for the text of an item; it is announced as "BagModel.getTransDescCB". */
  sendGetTransDesc(itemNo: number): void {
    this.send(2548, { itemNo });
  }
}
