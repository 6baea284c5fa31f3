import { ChampionFightView } from './ChampionFightView';

/** A match of the ranked championship. */
export class ArenaPaiweiFightView extends ChampionFightView {
  static override readonly fightType = 8;
}
