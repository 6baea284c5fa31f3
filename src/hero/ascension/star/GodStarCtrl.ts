/*
 * Sends the requests to unlock a star and to reset a hero, and hands each reply to the model,
 * which posts it to those who listen.
 */
import type { god_star } from '../../../../build/types/messages';
import { BaseController } from '../../../framework/event/BaseController';
import { GodStarHelp } from '../GodStarHelp';
import { GodStarModel } from './GodStarModel';

/** What a reset is asked for. */
export const Reset = { PREVIEW: 1, NOW: 2 } as const;

/** Unlocks the stars of heroes, and sets them back. */
export class GodStarCtrl extends BaseController<GodStarModel> {
  constructor() {
    super(GodStarModel.ins());
  }

  sendUnLock(hero_id: number, star_no: number, asterisk_no: number, hero_ids: number[], item_info: god_star.CardCost[]): void {
    const { model } = this, { currentHeroInfo } = model;
    // Taken before the request goes out, so that the old sums can still be compared after the
    // reply; empty without a current hero.
    model.beforeUnlockAttsObj = currentHeroInfo ? GodStarHelp.getToatalMapAttrsObj(currentHeroInfo) : {};
    this.send(1676, { hero_id, star_no, asterisk_no, hero_ids, item_info }, (reply) => model.postUnLock(reply));
  }

  sendReset(reset_type: number, hero_id: number): void {
    this.send(1674, { reset_type, hero_id }, (reply) => {
      this.model.postReset(reply, reset_type);
      // A preview leaves the shown map as it is.
      if (reset_type === Reset.NOW) this.model.changeMap(1, 1);
    });
  }
}
