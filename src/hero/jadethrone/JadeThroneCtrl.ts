/*
 * Sends the requests of the hall and hands nearly every reply to `JadeThroneModel`, which the
 * windows watch. The `on...Click` methods stand before the requests that cost something: they work
 * out the price and give the request to a dialog as its callback. The start of a dummy fight is
 * the exception, as its reply goes to `FightCtrl`.
 */
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Lang } from '../../framework/config/Lang';
import { BaseController } from '../../framework/event/BaseController';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { BagModel } from '../../bag/BagModel';
import { price } from '../../ui/cost/price';
import { ConfirmBuyUseMonWin } from '../../ui/dialog/ConfirmBuyUseMonWin';
import { Toast } from '../../ui/toast/Toast';
import { JadeThroneHelp } from './JadeThroneHelp';
import { JadeThroneModel } from './JadeThroneModel';

/** Asks the server about the hall of inheritance and its training dummy. */
export class JadeThroneCtrl extends BaseController<JadeThroneModel> {
  constructor() {
    super(JadeThroneModel.ins());
    // The server may send this one unasked. It sets the same value as the reply to
    // `trainDummyMainUiReq`.
    this.listen(2104, ({ maxhurt }) => this.model.setHurt(maxhurt));
  }

  requeseGetInfo(): void {
    this.send(750, {}, (reply) => this.model.postServerInfo(reply));
  }

  // Slots

  requesePutinSlot(seq: number, heroId: number): void {
    // The model is given the hero before the request leaves, so that it has him by the time the
    // reply reaches `postPutInSlot`.
    this.model.setFightNumInfo(heroId);
    this.send(751, { seq, heroId }, ({ slot }) => this.model.postPutInSlot(slot));
  }

  /** Wherever he sits, where no slot is given. */
  requeseTakeoutSlot(heroId: number, seq = 0): void {
    this.send(746, { seq, heroId }, ({ slot }) => this.model.postTakeOutSlot(slot));
  }

  requesetClearSlotCD(seq: number): void {
    this.send(774, { seq }, ({ slot }) => this.model.postClearSlotCD(slot));
  }

  requeseAddSlot(): void {
    // The success text waits for the reply, so it does not show at the mere press.
    this.send(747, {}, (reply) => {
      Toast.popTip(Lang.JADE_THRONE_ADDSLOT_SUC_TIPS);
      this.model.postAddSlot(reply);
    });
  }

  /** The next slot costs an item, or diamonds where the player has not enough of it. */
  onAddSlotClick(): void {
    const { slotCount, isUnlockedGrade } = this.model.mainInfo, { baseCnf, getCostItemNo4AddSlot } = JadeThroneHelp;
    // Before the break the row is simply the number of the next slot. After it, `BreakHeroCount`
    // is taken off: with 7 slots and a count of 5, the row is 7 + 1 - 5 = 3 and not 8.
    const row = JadeThroneHelp.getSlotCnf(slotCount + 1 - (isUnlockedGrade ? baseCnf.BreakHeroCount : 0));
    // No row means that the table has no further slot to sell.
    if (!row) return Toast.popTip(Lang.JADE_THRONE_ADDSLOT_OVER_LIMIT);
    const { ItemNo, ItemAmount, Diamond } = row, buy = () => this.requeseAddSlot();
    const item = price(ItemNo, ItemAmount), question = Lang.JADE_THRONE_CONFIRM_TIPS_ADDSLOT;
    // Exactly enough will do: at an `ItemAmount` of 20, 20 held items lead to the dialog with the
    // item, and 19 go on to the one with diamonds.
    if (BagModel.ins().getGoodsNumByNo(getCostItemNo4AddSlot) >= ItemAmount) return ConfirmBuyUseMonWin.showBuyView(question, item, buy);
    const short = `|C=${ColorUtil.NEW_COMMON_RED}&T=${ItemAmount}|`;
    // `{0}` is replaced by itself, so that it is still in `content` for a later fill, and the next
    // placeholder takes the amount in red.
    const content = StringUtils.format(Lang.JADE_THRONE_CONFIRM_TIPS_ADDSLOT2, '{0}', short);
    ConfirmBuyUseMonWin.showBuyView(question, price('realyuanbao', Diamond), buy, { content, moneyInfo: item });
  }

  /**
   * The price is one fixed number of diamonds, whichever slot it is. `seq` matters just for the
   * request in the callback.
   */
  onClearCDClick(seq: number): void {
    const cost = price('realyuanbao', JadeThroneHelp.baseCnf.ClearSlotCD);
    ConfirmBuyUseMonWin.showBuyView(Lang.JADE_THRONE_CONFIRM_TIPS_CLEARCD, cost, () => this.requesetClearSlotCD(seq));
  }

  // The hall's own level

  requeseThroneUpGrade(): void {
    this.send(778, {}, (reply) => this.model.postThroneInfo(reply));
  }

  requeseThroneBreak(): void {
    // The model gets the reply before the window opens, so whatever that window reads there is
    // already the state after the break.
    this.send(779, {}, (reply) => {
      this.model.postThroneInfo(reply);
      Vopen('JadeThroneTuPoView', JadeThroneHelp.baseCnf.BreakHeroGrade, reply.throneGradeMax);
    });
  }

  // The increase, and the furnace for its crystals

  requeseUpEnhance(): void {
    this.send(745, {}, (reply) => this.model.posteUpEnhance(reply));
  }

  /**
   * An amount of 0 puts nothing in and serves to fetch the present state, as `requeseRefreshExp`
   * does. The text about success is left out then.
   */
  requesePutinExp(heroExp: number): void {
    this.send(749, { heroExp }, (reply) => {
      if (heroExp) Toast.popTip(Lang.JADE_THRONE_INJECT_PUTIN_SUC_TIPS);
      this.model.postePutInExp(reply);
    });
  }

  requeseRefreshExp(): void {
    this.requesePutinExp(0);
  }

  /**
   * Taking experience back and taking crystals out answer with the same kind of state as putting
   * in, so all three end in `postePutInExp`.
   */
  requeseTakebackExp(): void {
    this.send(827, {}, (reply) => this.model.postePutInExp(reply));
  }

  requeseTakeoutCrystalls(): void {
    this.send(748, {}, (reply) => this.model.postePutInExp(reply));
  }

  // The training dummy

  trainDummyShowRankReq(): void {
    this.send(2099, {}, (reply) => this.model.setRanks(reply));
  }

  trainDummyRecordReq(): void {
    this.send(2100, {}, (reply) => this.model.setRecord(reply));
  }

  trainDummyStartReq(): void {
    // The reply is a battle to be shown, so it goes straight to the fight and leaves the model as
    // it is.
    this.send(2101, {}, (display) => FightCtrl.ins().onRequestDisplay(display));
  }

  trainDummyMainUiReq(): void {
    this.send(2102, {}, ({ maxhurt }) => this.model.setHurt(maxhurt));
  }
}
