import { BaseController } from '../../framework/event/BaseController';
import { Lang } from '../../framework/config/Lang';
import { Vopen } from '../../framework/view/ViewMgr';
import { Toast } from '../../ui/toast/Toast';
import { RealmConfigHelper, type RealmPrice } from './RealmConfigHelper';
import { RealmModel } from './RealmModel';

/** In place of a level: the free attempts of one type, or of all that are chosen. */
export const SweepAll = { TYPE: 1, CHOSEN: 2 } as const;

const SHORT_OF_MONEY = 201;

/** The daily realm: asks how far the player is, and sweeps. */
export class RealmCtrl extends BaseController<RealmModel> {
  constructor() {
    super(RealmModel.ins());
    this.listen(463, (body) => this.model.updatePushInfo(body));
  }

  ectypeDailyBattleUI(): void {
    this.send(2289, {}, (body) => this.model.ectypeDailyBattleUIBack(body));
  }

  /** What it changes comes by push. */
  ectypeDailySweep(ectype_type: number, ectype_lev: number): void {
    this.send(464, { ectype_type, ectype_lev });
  }

  /** Uses up what is free today; `type` for one type alone. */
  oneKeySweep(sweep_type: number, type?: number): void {
    this.send(464, { sweep_type, ...(type && { ectype_type: type }) }, () => {});
  }

  getSweepSelStatus(): void {
    this.send(1818, {}, (body) => this.model.getSweepSelStatusCB(body));
  }

  /** Keeps which types are swept together; `sweeps` does it at once. */
  setSweepSelStatus(chosen: readonly number[], others: readonly number[], sweeps = false): void {
    const states = (types: readonly number[], sweep_state: number) => types.map((ectype_type) => ({ ectype_type, sweep_state }));
    this.send(1819, { sweep_type: [...states(chosen, 1), ...states(others, 0)] }, (body) => {
      this.model.setSweepSelStatusCB(body);
      if (sweeps) this.oneKeySweep(SweepAll.CHOSEN);
    });
  }

  /** The server did not open the battle of the type that is fought for. */
  battleRefused(code: number): void {
    const { fightingType: type, fbDataList } = this.model;
    if (code !== SHORT_OF_MONEY) Toast.popError(code);
    else this.tellShort(RealmConfigHelper.getPrice(type, fbDataList[type]?.buy_cnt ?? 0));
  }

  /** The player cannot pay the next attempt: he learns where to get more. */
  tellShort({ money }: RealmPrice): void {
    Toast.popTip(Lang.REAL_YUAN_BAO_NOT_ENOUGH);
    Vopen('ItemGetWayView', money.toLowerCase());
  }
}
