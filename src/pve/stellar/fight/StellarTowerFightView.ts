/*
 * Ties fight type 126, which StellarTowerView opens, to its result window, float panel and hud
 * through static fields, readable without an instance.
 */
import { StellarTowerFightUIView } from './StellarTowerFightUIView';
import { FightView } from '../../../battle/view/FightView';

/** A floor of the stellar tower. */
export class StellarTowerFightView extends FightView {
  static override readonly fightType = 126;
  static override readonly result = 'StellarTowerFightResultWin';
  static override readonly floatPanel = 'StellarTowerFightFloatPanel';
  static override readonly hud = StellarTowerFightUIView;
}
