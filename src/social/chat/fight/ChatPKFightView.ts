/*
 * Runs FightView unchanged for fights of type 49, under the REPLAY lock.
 */
import { Lock } from '../../../main/bottom/lock';
import { FightView } from '../../../battle/view/FightView';

/** A challenge among players. */
export class ChatPKFightView extends FightView {
  static override readonly fightType = 49;
  static override readonly lock = Lock.REPLAY;
}
