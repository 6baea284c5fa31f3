import { FightView } from '../../../battle/view/FightView';
import { BraveFightUIView } from '../../../pve/boss/fight/BraveFightUIView';

/** A battle against a god who has come: he cannot fall, and the damage counts. */
export class GodComeFightView extends FightView {
  static override readonly fightType = 39;
  static override readonly result = 'GodComeFightResultView';
  static override readonly floatPanel = 'GodComeResultFloatPanel';
  static override readonly hud = BraveFightUIView;
}
