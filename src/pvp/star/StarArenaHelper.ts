import { ATTACK } from '../../battle/sim/fightTypes';
import { Conf } from '../../framework/config/Conf';
import { utilHooks } from '../../framework/util/utilHooks';
import { isFightDay } from '../match/fightDays';
import { StarArenaModel } from './StarArenaModel';

/** What the star arena knows of its three teams and of its days. */
export class StarArenaHelper {
  static readonly fightTypes: readonly number[] = [86, 87, 88];

  static getBattleTypeIndex(type: number): number {
    return this.fightTypes.indexOf(type);
  }

  /** Has the player set a line-up on that side, which the other one can take over? */
  static checkSetArray(side = ATTACK): boolean {
    return !!StarArenaModel.ins().mainUI?.sides?.includes(side);
  }

  /** Does the rival hide that team, counted from 0? */
  static getEnemyHide(team: number): boolean {
    return !!StarArenaModel.ins().rival?.hide?.includes(team + 1);
  }

  /** Can the player challenge somebody today? */
  static get isFightDay(): boolean {
    return isFightDay(utilHooks.serverTime(), Conf.StarArenaCfg.WeekDay);
  }
}
