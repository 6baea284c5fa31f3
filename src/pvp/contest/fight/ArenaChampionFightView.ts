import { ChampionFightView } from './ChampionFightView';

/** A match of the championship of champions. */
export class ArenaChampionFightView extends ChampionFightView {
  static override readonly fightType = 9;
}
