import type { legionwar } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';

/** The battlefield of the servers. Raises "LIGHT_WAR_CHANGE". */
export class LegionLightWarModel extends BaseModel {
  /** Nothing while it is closed. */
  entranceInfo: legionwar.S2c_entrance | undefined;
  /** Missing until it was asked for. */
  info: legionwar.S2c_ships | undefined;
  /** What the player aims at: a ship, and a part of it. */
  shipId = 0;
  devId = 0;

  setEntrance(info: legionwar.S2c_entrance): void {
    this.entranceInfo = info.end_time ? info : undefined;
  }

  setInfo(info: legionwar.S2c_ships): void {
    this.info = info;
    this.dispatch('LIGHT_WAR_CHANGE');
  }
}
