import { FightView } from '../FightView';

/** A duel of fate. */
export class FateDuelFightView extends FightView {
  static override readonly fightType = 70;
}
