import type { launch_battle, role } from '../../../build/types/messages';
import { ArraySystemHelper } from '../../hero/formation/ArraySystemHelper';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { Vopen } from '../../framework/view/ViewMgr';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { AbattoirModel } from '../platform/AbattoirModel';

/** The line-up of who invites, and that of who is invited. */
export const Side = { ATTACK: 1, GUARD: 2 } as const;
/** How it stands with an invitation. */
export const Invited = { WAITS: 1, AGREED: 2, REFUSED: 3, FOUGHT: 4 } as const;
/** The lists of invitations: those that are still to come, and all of the last days. */
export const Records = { TODAY: 1, LAST: 2 } as const;
/** The lists of matches. */
export const Hall = { HALL: 1, VIDEOS: 3, KEPT: 4 } as const;

const SKIPS: Readonly<Record<number, number>> = { 1: RoleAttr.LaunchLaunchSkipState, 2: RoleAttr.LaunchAcceptSkipState };

/** An invitation to be sent, or to be accepted, once its line-up is confirmed. */
export type Waiting = { readonly uid: number; readonly roomType: number } | { readonly index_id: number };

export type Match = launch_battle.HallInfo;

/** Fights by appointment: invitations, whom the player can invite, and the matches of everybody. */
export class AppointFightModel extends BaseModel {
  mainInfo: launch_battle.S2c_GetMainUi | undefined;
  /** Today's invitations that wait for an answer or for their match, and all of the last days. */
  todayRecord: launch_battle.Invitation[] = [];
  lastRecord: launch_battle.Invitation[] = [];
  peopleList: launch_battle.LaunchRole[] = [];
  /** The kind of match that was chosen last. */
  roomType = 0;
  waiting: Waiting | undefined;
  private readonly halls = new Map<number, Match[]>();

  override reset(): void {
    this.waiting = undefined;
  }

  /** Invitations that the player has sent today. */
  get todayFightCnt(): number {
    return this.mainInfo?.fight_cnt ?? 0;
  }

  @post
  setMainInfo(info: launch_battle.S2c_GetMainUi): void {
    this.mainInfo = info;
  }

  /** Can anybody be invited now? `tells` says so where not. */
  checkIsCanInvite(tells = false): boolean {
    return AbattoirModel.ins().open(tells);
  }

  /** Is the saved line-up of that side taken without a question? */
  getArraySkipState(side: number): boolean {
    return !!Number(RoleModel.ins().getAttrValue(SKIPS[side]!));
  }

  /** A line-up that was asked for has come. */
  getArrayFormation(type: number, side: number, saved: Partial<role.S2c_get_formation>, opens: boolean): void {
    if (opens) Vopen('AppointFightArrayView', ArraySystemHelper.parseGetformation2Display(type, saved as role.S2c_get_formation), true, type, side);
  }

  // Invitations

  setRecords(type: number, records: launch_battle.Invitation[]): void {
    if (type === Records.TODAY) this.todayRecord = records;
    else this.lastRecord = records;
    this.RecordInfoFinish();
  }

  /** An invitation is new, or was answered. */
  changeRecord(record: launch_battle.Invitation): void {
    const others = (list: readonly launch_battle.Invitation[]) => list.filter((one) => one.index_id !== record.index_id);
    const isOpen = record.set_state === Invited.WAITS || record.set_state === Invited.AGREED;
    this.todayRecord = [...(isOpen ? [record] : []), ...others(this.todayRecord)];
    this.lastRecord = [record, ...others(this.lastRecord)];
    this.RecordInfoFinish();
  }

  @post
  RecordInfoFinish(): void {}

  setPeople(people: launch_battle.LaunchRole[]): void {
    this.peopleList = people;
    this.launchInfoFinish();
  }

  @post
  launchInfoFinish(): void {}

  /** Somebody has been invited. */
  @post
  changePerson(person: launch_battle.LaunchRole) {
    const known = this.peopleList.find(({ uid }) => uid === person.uid);
    return known ? Object.assign(known, person) : false;
  }

  // Matches

  getHallInfoByType(type: number): Match[] {
    return this.halls.get(type) ?? [];
  }

  setHall(type: number, matches: Match[]): void {
    this.halls.set(type, matches);
    this.hallInfoFinish(type);
  }

  /** A list of matches has come. That of the hall comes by itself when a day's matches are published. */
  @post
  hallInfoFinish(type?: number) {
    return type;
  }

  /** The numbers of a match have changed: only its row shows that, the lists stay as they are. */
  @post
  changeMatch(info: launch_battle.OtherHall): number {
    for (const match of [...this.halls.values()].flat()) if (match.index_id === info.index_id) match.OtherHall = info;
    return info.index_id;
  }

  // Rankings

  @post
  sendGetRank(ranks: Partial<launch_battle.S2c_GetRankInfo>) {
    return ranks;
  }

  @post
  getRankVideo(match: Match) {
    return match;
  }
}
