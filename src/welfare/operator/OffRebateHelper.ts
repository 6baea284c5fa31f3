import { AppVars } from '../../framework/util/AppVars';
import { DAY } from '../../framework/util/seconds';
import { GameSceneModel } from '../../role/GameSceneModel';
import { measures } from './measures';
import { isFilled, numberOf } from './settings';

const NUMBERS = ['total', 'openTime', 'closeTime'] as const;

/** Knows the event for players who have bought much. */
export class OffRebateHelper {
  /** Is there one at all? What its record counts are numbers from then on. */
  static hasAppVars(): boolean {
    const { offRebateData: event } = AppVars;
    if (!event || !isFilled(event)) return false;
    for (const key of NUMBERS) event[key] = numberOf(event[key]);
    return true;
  }

  /** Does it run for this player? */
  static isActOpen(): boolean {
    if (!OffRebateHelper.hasAppVars()) return false;
    const { total = NaN, openTime = NaN, closeTime = NaN, serverDay } = AppVars.offRebateData!;
    const { serverTime: now, serverOpenDay } = GameSceneModel.ins();
    if (!(measures.bought >= total && now >= openTime && now < closeTime)) return false;
    const ageAtStart = serverOpenDay - Math.floor((now - openTime) / DAY);
    return ageAtStart >= Math.trunc(numberOf(serverDay) || 0);
  }
}
