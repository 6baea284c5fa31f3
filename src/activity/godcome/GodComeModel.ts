import type { gods } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { HOUR, MINUTE, nextAt } from '../../framework/util/seconds';
import { utilHooks } from '../../framework/util/utilHooks';

/** The god of the day, whom each player fights on his own. */
export class GodComeModel extends BaseModel {
  /** The start of a battle replaces it too. */
  mainViewInfo: gods.S2c_gods_ui | undefined;

  setMainInfo(info: gods.S2c_gods_ui): void {
    this.mainViewInfo = info;
    this.dispatch('UP_MAIN_VIEW');
  }

  get chancesLeft(): number {
    return Math.max(0, Conf.GodsConf.Chance - (this.mainViewInfo?.chance ?? 0));
  }

  /** The next damage that brings something; nothing when all of it is reached. */
  get nextHurt() {
    const hurt = this.mainViewInfo?.hurt ?? 0;
    return Object.values(Conf.GodsHurt).find((row) => row!.Hurt > hurt);
  }

  /** When the day is settled next, in seconds. */
  get settlement(): number {
    const { hour, min } = Conf.GodsConf.Statistics;
    return nextAt(utilHooks.serverTime(), hour * HOUR + min * MINUTE);
  }
}
