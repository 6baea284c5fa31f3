import type { Group } from '../../../engine';
import { Lock } from '../../../main/bottom/lock';
import type { StartRecord } from '../../../battle/sim/data/StartRecord';
import { FightView } from '../../../battle/view/FightView';
import { MapAdvUIView } from './MapAdvUIView';

/** A battle on the map of adventures: the player stays in it. */
export class MapAdventureFightView extends FightView {
  static override readonly fightType: number = 10;
  static override readonly result = 'MapAdventureFightResult';
  static override readonly floatPanel: typeof FightView.floatPanel = 'MapAdvResultFloatPanel';
  static override readonly hud = MapAdvUIView;
  static override readonly lock = Lock.ADVENTURE;

  /** It comes with the kind of the place that is fought for. */
  constructor(parent: Group | null, start: StartRecord, readonly monQuality?: number) {
    super(parent, start);
  }
}
