import type { legionwar } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { LegionWarActState } from './LegionWarConst';

/** The war of the legions. Raises "LEGION_WAR_CHANGE". */
export class LegionWarModel extends BaseModel {
  /** Missing until it was asked for. */
  mainUi: legionwar.S2c_main_ui | undefined;
  /** The strongholds, by their numbers. */
  pointDict: Readonly<Record<number, legionwar.Point | undefined>> = {};
  /** When their teams were set last, in seconds of the server. */
  lastSetTime = 0;

  setMainUi(info: legionwar.S2c_main_ui): void {
    this.mainUi = info;
    this.pointDict = Object.fromEntries((info.points ?? []).map((point) => [point.point_no, point]));
    this.lastSetTime = info.set_time;
    this.dispatch('LEGION_WAR_CHANGE');
  }

  /** Is there a war at all? Until the server has said it, there is. */
  get isOpen(): boolean {
    return this.mainUi?.act_state !== LegionWarActState.Closed;
  }
}
