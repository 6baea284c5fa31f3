/*
 * Keeps a small animation on an entrance for as long as one of its fight types has a battle view.
 * It looks anew when the types are set and when a battle opens or closes.
 */
import { FightCtrl } from '../flow/FightCtrl';
import { FightModel } from '../flow/FightModel';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { BaseView } from '../../framework/view/BaseView';

/** Shows on the entrance of a feature that one of its battles goes on behind. */
export class BackFightCom extends BaseView {
  private types: readonly number[] = [];
  private db: BaseUIEntity | null = null;

  set fightTypeAry(types: readonly number[]) {
    this.types = types;
    this.refreshItem();
  }

  refreshItem(): void {
    const isOn = this.types.some((type) => FightCtrl.ins().getFightViewByType(type));
    // Refreshing twice adds no second animation: one that runs is kept.
    if (isOn) this.db ??= createDB('zhandouzhong', 0, 0, this, 0.8, 0.8);
    else {
      this.db?.release();
      // Without this the next battle would find the released one and create none.
      this.db = null;
    }
  }

  protected override addEvents(): void {
    this.refreshOn(this.refreshItem, ...FightModel.ins().on('EVENT_BATLE_OPEN', 'EVENT_BATLE_CLOSE'));
  }
}
