import { MapAdventureFightView } from './MapAdventureFightView';

/** The same on the map of the day. */
export class MapAdventureDayFightView extends MapAdventureFightView {
  static override readonly fightType = 22;
  static override readonly floatPanel = 'MapAdvResultFloatPanel1';
}
