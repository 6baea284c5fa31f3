import { FightView } from '../../../battle/view/FightView';

/** A battle of the campaign. */
export class CharpterFightView extends FightView {
  static override readonly fightType = 1;
  static override readonly floatPanel = 'BattleFightResultFloatPanel';
}
