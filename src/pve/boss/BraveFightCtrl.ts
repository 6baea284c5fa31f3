import { FightCtrl } from '../../battle/flow/FightCtrl';
import { BaseController } from '../../framework/event/BaseController';
import { BraveFightModel } from './BraveFightModel';

const BRAVE_FIGHT = 33;

/** The trial of the brave: asks how it stands, and leads into its battles. */
export class BraveFightCtrl extends BaseController<BraveFightModel> {
  constructor() {
    super(BraveFightModel.ins());
  }

  sendMainUI(): void {
    this.send(3235, {}, (info) => this.model.postUIInfo(info));
  }

  fight(difficulty: number): void {
    FightCtrl.ins().openFight(BRAVE_FIGHT, { difficulty });
  }
}
