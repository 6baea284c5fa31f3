/*
 * Sets a friendly match apart by two static values; its behaviour is inherited from `FightView`.
 */
import { Lock } from '../../../main/bottom/lock';
import { FightView } from '../../../battle/view/FightView';

/** A friendly match. */
export class FriendBattleView extends FightView {
  static override readonly fightType = 11;
  static override readonly lock = Lock.REPLAY;
}
