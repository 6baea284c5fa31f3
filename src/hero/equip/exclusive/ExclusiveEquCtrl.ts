import { BaseController } from '../../../framework/event/BaseController';
import type { RewardEntry } from '../../../records/RewardHelp';
import { Toast } from '../../../ui/toast/Toast';
import { ExclusiveEquModel } from './ExclusiveEquModel';

type Shown = (things: RewardEntry[]) => void;

/** Asks the server about exclusive items. How far they have come stands in the heroes. */
export class ExclusiveEquCtrl extends BaseController<ExclusiveEquModel> {
  constructor() {
    super(ExclusiveEquModel.ins());
  }

  sendActivexExlusiveEquip(hero_id: number): void {
    this.send(3506, { hero_id }, () => this.model.postActive(hero_id), this.refused);
  }

  /** Raises an item by a level, for which those heroes go. */
  sendExlusiveEquipUpMsg(hero_id: number, hero_ids: readonly number[]): void {
    this.send(3507, { hero_id, hero_ids: [...hero_ids] }, () => this.model.postUpGrade(hero_id), this.refused);
  }

  /** Asks what comes back when the item is set back. */
  sendDestroyUI(hero_id: number, show?: Shown): void {
    this.send(3508, { hero_id }, ({ rinfo = [] }) => {
      this.model.postEquDestroyUI(rinfo);
      show?.(rinfo);
    });
  }

  sendDestroyEquip(hero_id: number, show?: Shown): void {
    this.send(3509, { hero_id }, ({ rinfo = [] }) => {
      show?.(rinfo);
      this.model.postEquDestroy(hero_id);
    }, this.refused);
  }

  /** The player saw something that is no longer so. */
  private readonly refused = (code: number) => {
    Toast.popError(code);
    this.send(3505, {}, ({ einfo = [] }) => this.model.postExclusiveEquAll(einfo));
  };
}
