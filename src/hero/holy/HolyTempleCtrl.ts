/*
 * Sends each request about a weapon under its message number and hands the reply to the model,
 * whose posting methods tell the listeners. Stars, remoulding and refining also attach the
 * caller's copy as `$arg`, so that listeners can compare old and new.
 */
import { BaseController } from '../../framework/event/BaseController';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { Toast } from '../../ui/toast/Toast';
import { HolyTempleModel } from './HolyTempleModel';

/** Asks the server about holy weapons. */
export class HolyTempleCtrl extends BaseController<HolyTempleModel> {
  constructor() {
    super(HolyTempleModel.ins());
  }

  /** Wakes a weapon by its number. */
  activeHo(item_no: number): void {
    this.send(997, { item_no }, (reply) => this.model.onActBa(reply));
  }

  /** `before` is a copy of the weapon as it is now. */
  upHo(item_id: number, before: BagItemInfo): void {
    this.send(995, { item_id }, (reply) => this.model.onUpHo({ ...reply, $arg: before }), this.refused);
  }

  changeHo(item_id: number, before: BagItemInfo): void {
    this.send(996, { item_id }, (reply) => this.model.onChangeHo({ ...reply, $arg: before }), this.refused);
  }

  refineHoly(item_id: number, before: BagItemInfo): void {
    this.send(1997, { item_id }, (reply) => this.model.onRefineHoly({ ...reply, $arg: before }), this.refused);
  }

  /** Takes all remoulding back. */
  reHoly(item_id: number): void {
    this.send(994, { item_id }, (reply) => this.model.reHoly(reply), this.refused);
  }

  delRefineHoly(item_id: number): void {
    this.send(2028, { item_id }, (reply) => this.model.DelRefine(reply), this.refused);
  }

  /**
   * An arrow field, because it is passed on as a bare callback and still needs `this`. After the
   * toast the model posts the failure, so that waiting views hear of it too.
   */
  private readonly refused = (code: number) => {
    Toast.popError(code);
    this.model.upOrChaFaile();
  };
}
