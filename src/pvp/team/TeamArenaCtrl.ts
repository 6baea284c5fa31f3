import type { role } from '../../../build/types/messages';
import { FightModel } from '../../battle/flow/FightModel';
import { ATTACK, FightType } from '../../battle/sim/fightTypes';
import { BaseController } from '../../framework/event/BaseController';
import { call } from '../../framework/event/features';
import { Vopen } from '../../framework/view/ViewMgr';
import { TeamArenaModel } from './TeamArenaModel';

const FIGHT = FightType.TEAM_ARENA;

/** What the player does with his team. */
export const Act = { ANYBODY: 1, SEND_AWAY: 2, LEAVE: 3, HAND_OVER: 4, YES: 5, NO: 6 } as const;

/** The arena for teams of one server. */
export class TeamArenaCtrl extends BaseController<TeamArenaModel> {
  constructor() {
    super(TeamArenaModel.ins());
    this.listen(4878, (team) => this.model.setTeam(team));
  }

  /** Asks how the season stands. */
  reqEnterInfo(): void {
    this.send(4870, {}, (info) => this.model.dispatch('TA_AR_ENTER_INFO', info));
  }

  reqViewInfo(): void {
    this.send(4871, {}, (info) => {
      this.model.maViInfo = info;
      this.model.dispatch('TA_AR_VIEW_INFO', info);
    });
  }

  /** Seeks a match; with 1 against others than those who were found. */
  reqMU(again?: 1): void {
    this.send(4872, { again }, (match) => {
      const { mcount, bcount, mcountTime } = match;
      FightModel.ins().beginMatch();
      this.model.match = match;
      this.model.setCounts({ mcount, bcount, mcountTime });
      Vopen('TeamAreMatch', match);
    });
  }

  /** Says in which order the team fights. The match says it again as it begins, and that may be before the answer comes. */
  sendFit(uids: readonly number[]): void {
    this.model.setOrder(uids);
    this.send(4873, { uids: [...uids] }, (order) => this.model.setOrder(order.uids));
  }

  sendBuyTi(): void {
    this.send(4875, {}, (counts) => this.model.setCounts(counts));
  }

  /** Members may begin matches from now on, or not any more. */
  sendPal(): void {
    this.send(4874, { act: Act.ANYBODY }, (info) => {
      this.model.maViInfo = info;
      this.model.dispatch('TA_AR_TE_FI');
    });
  }

  /** Sends somebody away, answers who wants to join, and the like. */
  manage(act: number, uid?: number): void {
    this.send(4874, { act, uid }, (info) => {
      this.model.maViInfo = info;
      this.model.dispatch('TA_AR_TEAM_OP');
    });
  }

  /** Opens the line-up with which the player fights for teams. */
  getFigView(): void {
    this.send(209, { battle_type: FIGHT, ad_type: ATTACK }, (saved) => {
      Vopen('ArrayTeamView', call('ArraySystemHelper.parseGetformation2Display', FIGHT, saved as role.S2c_get_formation), true, FIGHT, ATTACK);
    });
  }

  // Who can be invited

  /** With 1 the server looks for others. */
  reqIn(refresh?: 1): void {
    this.send(4876, { refresh }, (found) => this.model.dispatch('TA_AR_INLI', found));
  }

  reqFinPl(name: string): void {
    this.send(4876, { name }, (found) => this.model.dispatch('TA_AR_SER_BACK', found));
  }

  reqFriends(): void {
    this.send(4876, { friends: 1 }, (found) => this.model.dispatch('TA_AR_FRIENDS', found));
  }

  invite(uid: number): void {
    this.send(4877, { uid }, (invited) => this.model.dispatch('TA_AR_IN_BA', invited));
  }

  // Rankings, reports, rewards

  reqRank(): void {
    this.send(4879, {}, (ranks) => this.model.dispatch('TA_AR_RANK', ranks));
  }

  reqReports(): void {
    this.send(4880, {}, (reports) => this.model.dispatch('TA_AR_REPORTS', reports));
  }

  /** Asks for the rewards of the season's matches, or takes one. */
  reqAward(no?: number): void {
    this.send(4881, { no }, (awards) => this.model.dispatch('TA_AR_AWARDS', awards));
  }
}
