import type { ncircle } from '../../../build/types/messages';
import { BaseController } from '../../framework/event/BaseController';
import { Vopen } from '../../framework/view/ViewMgr';
import { HeroModel } from '../HeroModel';
import { MYZLModel } from './MYZLModel';

/** Asks the server about the circles of bones. */
export class MYZLCtrl extends BaseController<MYZLModel> {
  constructor() {
    super(MYZLModel.ins());
    this.listen(2300, (place) => this.changed(place));
    HeroModel.ins().onEv('HERO_FRAME_BAKC', this.toldAnew, this);
  }

  sendMainUI(): void {
    this.send(1100, {}, ({ circles = [] }) => this.model.setCircles(circles));
  }

  /** Feeds a circle with bones and with so many of its own item; `back` of these come back past the last level. */
  sendUpCircle(circle_id: number, rock_ids: readonly number[], item_cnt: number, back_cnt = 0): void {
    this.send(1103, { circle_id, rock_ids: [...rock_ids], item_cnt, back_cnt }, ({ circle }) => this.model.postUpCircle(circle));
  }

  /** The rarities of bones that one press may choose. */
  sendSelectSet(circle_id: number, rares: readonly number[]): void {
    this.send(2294, { circle_id, rares: [...rares] }, (reply) => this.model.setSelectRare(reply.circle_id, reply.rares ?? []));
  }

  sendWearRock(pos: number, item_id: number): void {
    this.send(1104, { pos, item_id }, (place) => this.changed(place));
  }

  sendTakeOffRock(pos: number): void {
    this.send(1102, { pos });
  }

  /** Raises a bone by a star; the others go. */
  sendUpRock(item_id: number, rock_ids: readonly number[], done: () => void): void {
    this.send(1101, { item_id, rock_ids: [...rock_ids] }, done);
  }

  /** After a lost connection: nobody knows what the server has still heard, so what was chosen may be gone. */
  private toldAnew() {
    if (!this.model.isKnown) return;
    this.model.postClearSelectItems();
    this.sendMainUI();
  }

  private changed(place: ncircle.S2c_ncircle_WearRock) {
    const risen = this.model.setRock(place);
    if (risen) Vopen('MYZLSkillUpPopView', risen);
  }
}
