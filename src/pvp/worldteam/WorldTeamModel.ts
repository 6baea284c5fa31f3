import type { teambattlearena } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { utilHooks } from '../../framework/util/utilHooks';
import { RoleModel } from '../../role/RoleModel';

const nobody: teambattlearena.Team = { tid: 0, name: '', point: 0, mcount: 0, bcount: 0, buyCount: 0, battleAuth: false, players: [] };

/** Where a team stands inside its grade. */
export interface GradeRecord {
  readonly grade: number;
  readonly point: number;
  readonly range: number;
}

/** The player's team among those of all servers. */
export class WorldTeamModel extends BaseModel {
  /** Do they meet today? Otherwise the teams of each server do. */
  isChange = false;
  /** 1 rest, 2 teams are formed, 3 matches. */
  stat = 0;
  team: teambattlearena.Team = nobody;
  /** The grades that were rewarded. */
  taken: readonly number[] = [];
  private end = 0;
  private renameAt = 0;

  /** Seconds left of what the season does. */
  get time(): number {
    return Math.max(0, this.end - utilHooks.serverTime());
  }

  /** Seconds until the team may be renamed. */
  get changeNameTime(): number {
    return this.renameAt - utilHooks.serverTime();
  }

  get judgeLeader(): boolean {
    return !!this.own?.leader;
  }

  /** The player himself among those of his team. */
  get own(): teambattlearena.Member | undefined {
    return this.team.players?.find(({ uid }) => RoleModel.checkSelfUid(uid));
  }

  /** The highest grade whose points are reached has no end. */
  computeRank(points: number): GradeRecord {
    const grades = Object.entries(Conf.TeamBattleArenaGrade).map(([no, row]) => ({ grade: Number(no), from: row!.Point }));
    const at = grades.findLastIndex(({ from }) => from <= points), { grade, from } = grades[Math.max(0, at)]!, next = grades[at + 1];
    return { grade, point: points - from, range: next ? next.from - from : Math.max(1, points - from) };
  }

  update({ stat, time, changeNameTime, team, isChange, taken = [] }: teambattlearena.S2c_main): void {
    const now = utilHooks.serverTime(), wasChange = this.isChange;
    Object.assign(this, { stat, team, taken, isChange, end: now + time, renameAt: now + changeNameTime });
    if (wasChange !== isChange) this.postChange();
  }

  // What has changed

  /** Another of the two contests of teams is open now. */
  @post
  postChange() {}

  @post
  teamBattleArena() {}

  @post
  teamBattleArenaBuyMatch() {}

  @post
  teamBattleArenaAuth() {}

  @post
  teamBattleArenaCreateTeam() {}

  @post
  teamBattleArenaChangeName() {}

  @post
  teamBattleArenaPushPoint() {}

  @post
  lobby(found: Partial<teambattlearena.S2c_lobby_list>) {
    return found;
  }

  @post
  ranks(ranks: Partial<teambattlearena.S2c_rank>) {
    return ranks;
  }

  @post
  records(records: Partial<teambattlearena.S2c_records>) {
    return records;
  }
}
