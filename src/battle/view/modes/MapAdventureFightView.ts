import { Lock } from '../../../main/bottom/lock';
import { FightView } from '../FightView';
import { MapAdvUIView } from '../hud/MapAdvUIView';

/** A battle on the map of adventures: the player stays in it. */
export class MapAdventureFightView extends FightView {
  static override readonly fightType: number = 10;
  static override readonly floatPanel: typeof FightView.floatPanel = 'MapAdvResultFloatPanel';
  static override readonly hud = MapAdvUIView;
  static override readonly lock = Lock.ADVENTURE;
}
