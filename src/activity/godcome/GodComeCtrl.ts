import type { gods } from '../../../build/types/messages';
import { BaseController } from '../../framework/event/BaseController';
import { GodComeModel } from './GodComeModel';

/** Asks how it stands with the god of the day. */
export class GodComeCtrl extends BaseController<GodComeModel> {
  constructor() {
    super(GodComeModel.ins());
  }

  sendGetMainInfo(): void {
    this.send(4710, {}, (info) => this.model.setMainInfo(info));
  }

  /** Takes the reward for so much damage, by its row. */
  takeReward(no: number): void {
    this.send(4711, { no }, (info) => this.model.setMainInfo(info));
  }

  askRanks(show: (ranks: gods.S2c_gods_rank) => void): void {
    this.send(4712, {}, show);
  }
}
