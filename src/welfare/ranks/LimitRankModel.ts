import type { limitrank } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { OSLimitActTypes, OSLimitRankIds } from '../rankKinds';

/** The kinds of rankings, as `OSRankTypes` has them. */
export const RankKind = { SUMMON: 0, WISH: 1, TOWER: 2 } as const;

const ADVANCED = 3;
const WISHING = 6;

/** The rankings of a server's first weeks. */
export class LimitRankModel extends BaseModel {
  /** The board that is on show, and the type of its activity. */
  currentId = OSLimitRankIds[0]!;
  type = OSLimitActTypes[0]!;
  /** By board. */
  readonly rankInfo: Record<number, limitrank.S2c_limitrank_list> = {};
  /** By board: the steps whose rewards are taken. */
  readonly taken: Record<number, readonly number[]> = {};
  /** The kind of a ranking that has begun and was not announced yet. */
  news: number | undefined;

  setTaken(board: number, { reward_info }: Partial<limitrank.S2c_limitrank_ui>): void {
    this.taken[board] = reward_info ?? [];
    this.dispatch('MAINUI');
  }

  setRanks(board: number, info: limitrank.S2c_limitrank_list): void {
    this.rankInfo[board] = info;
    this.dispatch('RANKUI');
  }

  /** Takes the player to where that kind of points is made. */
  openServerRankJump(kind: number): void {
    if (kind === RankKind.TOWER) Vmgr.jump2ViewById(Func.TOWER);
    else Vopen('TavernView', kind === RankKind.WISH ? WISHING : ADVANCED);
  }
}
