import { FightView } from '../FightView';

/** A challenge among players. */
export class ChatPKFightView extends FightView {
  static override readonly fightType = 49;
}
