/*
 * Sends requests about jades and passes the replies on as events of SoulJadeModel. Wearing, taking
 * off, upgrading and resetting end in one shared step, which also updates the hero's data.
 * Smelting dispatches its event alone.
 */
import { BaseController } from '../../framework/event/BaseController';
import { RewardModel } from '../../ui/reward/RewardModel';
import { HeroModel } from '../HeroModel';
import { SoulJadeModel } from './SoulJadeModel';

/** Asks the server about soul jades. */
export class SoulJadeCtrl extends BaseController<SoulJadeModel> {
  constructor() {
    super(SoulJadeModel.ins());
  }

  /** What lies in that place comes off. */
  sendWearJade(hero_id: number, id: number, pos: number): void {
    this.send(3510, { hero_id, id, pos }, (reply) => this.changed('WEAR_BACK', reply.id));
  }

  sendTakeOff(hero_id: number, id: number): void {
    this.send(3511, { hero_id, id }, (reply) => this.changed('TAKEOFF', reply.id));
  }

  sendUpGrade(id: number): void {
    this.send(3512, { id }, (reply) => this.changed('UPGRADE_BACK', reply.id));
  }

  sendReset(id: number): void {
    this.send(3513, { id }, ({ rinfo, id: jade }) => {
      RewardModel.ins().showRewardInfo(rinfo);
      this.changed('RESET_BACK', jade);
    });
  }

  sendSmelt(ids: readonly number[]): void {
    // The spread makes a fresh array, as the caller's list is read-only.
    this.send(3514, { ids: [...ids] }, ({ rinfo }) => {
      RewardModel.ins().showRewardInfo(rinfo);
      this.model.dispatch('SMELT_BACK');
    });
  }

  /**
   * Listeners of the event run before the hero's data is renewed. The last call is what
   * SoulJadePlace redraws its red dot on.
   */
  private changed(event: string, id: number) {
    this.model.dispatch(event, id);
    HeroModel.ins().equipData();
    HeroModel.ins().postHeroSoulJadeTab();
  }
}
