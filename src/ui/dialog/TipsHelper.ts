import { utilHooks } from '../../framework/util/utilHooks';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { HOUR, nextAt } from '../../framework/util/seconds';

/** The hour at which the game's day turns. */
const TURN = 5;

const keyOf = (no: number) => `daySetting${no}`;

/** Small decisions that hold until the day turns, for each role, by numbers that the features give them. */
export class TipsHelper {
  /** What was set today; else `otherwise`. */
  static getDaySetting(no: number, otherwise = 0): number {
    const [value = otherwise, until = 0] = (CommonUtils.getLocalStorage(keyOf(no)) ?? '').split(',').map(Number);
    return until > utilHooks.serverTime() ? value : otherwise;
  }

  /** It holds until that hour comes next. */
  static setDaySetting(no: number, value = 1, hour = TURN): void {
    CommonUtils.saveLocalStorage(keyOf(no), `${value},${nextAt(utilHooks.serverTime(), hour * HOUR)}`);
  }
}
