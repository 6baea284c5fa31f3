/*
 * Sends requests about magic wares and passes the answers to MagicModel, which keeps the state.
 * The constructor registers what the server pushes unasked, and those messages end in the same
 * model. Where a reply updates the model, the values come from the reply rather than from the
 * request, so nothing changes on screen before the server has agreed.
 */
import type { magic } from '../../build/types/messages';
import { Lang } from '../framework/config/Lang';
import { BaseController } from '../framework/event/BaseController';
import { post } from '../framework/event/marks';
import { Vopen } from '../framework/view/ViewMgr';
import { Toast } from '../ui/toast/Toast';
import { MagicModel } from './MagicModel';

type Places = readonly magic.Place[];

/** Asks the server about magic wares, their box and the plans of line-ups. */
export class MagicCtrl extends BaseController<MagicModel> {
  constructor() {
    const model = MagicModel.ins();
    super(model);
    // The full state: setInfo starts role_grade at 0 before it files the wares, while addInfo adds
    // one ware's grade to the present sum.
    this.listen(2266, (frame) => model.setInfo(frame));
    this.listen(2272, ({ hinfo }) => model.addInfo(hinfo));
    // Both property messages share one update, which ignores a ware without a record.
    this.listen(2260, ({ id, key, value }) => model.updateMagicProp(id, key, value));
    this.listen(2261, ({ id, key, value }) => model.updateMagicProp(id, key, value));
    this.listen(2314, ({ magicbattleack }) => model.magicBattleAckChange(magicbattleack));
  }

  // Wares

  sendUnlock(magic_id: number): void {
    // Only opens the view; the ware's record is filled by setInfo or addInfo.
    this.send(2262, { magic_id }, (reply) => Vopen('MagicWareActiveSucView', reply.magic_id));
  }

  sendUpGrade(magic_id: number): void {
    // The model adds just the difference to role_grade: from grade 10 to 12 it grows by 2.
    this.send(2259, { magic_id }, (reply) => this.model.updateGrade(reply.magic_id, reply.grade));
  }

  sendUpStar(magic_id: number): void {
    this.send(2263, { magic_id }, (reply) => this.model.updateStar(reply.magic_id, reply.starLv, reply.smallStarLv));
  }

  sendResonance(id: number): void {
    this.send(2264, { id }, (reply) => this.model.updateResonancesinfo(reply.id));
  }

  // The box

  /** So much is eaten now. */
  sendEatMedicine(medicineNum: number): void {
    this.send(2269, { medicineNum }, (reply) => this.model.updataMedicineNum(reply.medicineNum));
  }

  sendBoxUnlock(posId: number): void {
    this.send(2270, { posId }, (reply) => {
      this.model.updateBoxUnlock(reply.posId);
      Toast.popTip(Lang.MAGIC_BOX_UNLOCK_SUC_TIPS);
    });
  }

  sendMagicBoxUnLockRew(posId: number, reward_id: number): void {
    this.send(2320, { posId, reward_id }, (reply) => this.model.postUpdateUnLockRew(reply));
  }

  sendDisplayer(posId: number, magicNo: number): void {
    this.send(2271, { posId, magicNo }, (reply) => this.model.updateDisplayerInfo(reply.posId, reply.magicNo));
  }

  sendChangeDisplayer(posId1: number, posId2: number): void {
    // Replaces the whole map of the box, so a place that changeInfo leaves out counts as empty
    // afterwards.
    this.send(2273, { posId1, posId2 }, (reply) => this.model.updateDisplayerInfoList(reply.changeInfo));
  }

  sendUndisplayer(posId: number): void {
    this.send(2274, { posId }, (reply) => {
      // Without a ware number the place keeps its key but holds undefined, which checkBoxUp counts
      // as room.
      this.model.updateDisplayerInfo(reply.posId);
      Toast.popTip(Lang.MAGIC_UNDISPLAYER_SUC);
    });
  }

  sendMagicGetBattleAck(): void {
    this.send(2303, {}, ({ magicbattleack }) => this.model.magicBattleAckChange(magicbattleack));
  }

  // Sets of wares that the server keeps

  sendFormationSave(id: number, formationInfo: Places): void {
    // The spread gives the message a mutable array of its own, since Places is readonly; the place
    // objects inside are still shared.
    this.send(2275, { id, formationInfo: [...formationInfo] });
  }

  sendFormationUnlock(id: number): void {
    this.send(2276, { id });
  }

  sendFormationDisplayer(id: number): void {
    this.send(2277, { id });
  }

  sendNewPreset(id: number): void {
    // The same message as sendFormationUnlock, but this one announces the reply through
    // postNewPreset.
    this.send(2276, { id }, () => void this.postNewPreset());
  }

  @post postNewPreset() {}

  // The plans of line-ups

  sendGetBattle(battleType: number, adType: number): void {
    // The side comes from the request, held by the closure. Side 0 makes the plan current without
    // filing it in battlePlanMap.
    this.send(2286, { battleType, adType }, (reply) => this.model.postGetBattleInfo(reply, adType));
  }

  sendChangeBattle(battle_type: number, ad_type: number, formationInfo: Places, showSuccessTip = true): void {
    this.send(2285, { battle_type, ad_type, formationInfo: [...formationInfo] }, (reply) => {
      this.model.postChangeBattle(reply, showSuccessTip);
    });
  }
}
