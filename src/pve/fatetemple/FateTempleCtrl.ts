import { BaseController } from '../../framework/event/BaseController';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Vready } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { FateTempleModel } from './FateTempleModel';

/** Asks the server about the fate temples. */
export class FateTempleCtrl extends BaseController<FateTempleModel> {
  constructor() {
    super(FateTempleModel.ins());
    this.listen(3629, ({ list }) => this.model.setTemples(list));
  }

  /** Which ones are open. */
  getOverInfo(): void {
    this.send(3620, {}, ({ list }) => this.model.setTemples(list));
  }

  /** The levels of one. */
  getTempleInfo(temple: number): void {
    if (temple) this.send(3621, { temple }, (info) => this.model.setInfo(info));
  }

  /** A lesson may wait for a level. */
  sendGuideSkipNeedData(): void {
    if (!this.model.temples.length && ActivateUtils.checkIsOpen(Func.FATE_TEMPLE)) this.getOverInfo();
  }

  /** Wins a level again without a battle, and shows what that brings. */
  sendSweepMsg(temple: number, level: number, done = (): void => {}): void {
    this.send(3622, { temple, level }, (reward) => {
      void Vready('FateTempleGradeRewardView', { id: temple, reward }).then(done);
      this.getTempleInfo(temple);
    });
  }

  sendOpenBoxsMsg(temple: number, ids: readonly number[]): void {
    this.send(1115, { temple, ids: [...ids] }, (opened) => this.model.boxesOpened(opened));
  }

  /** Opens the box of the day, and what else waits there. */
  sendTodayBox(temple: number): void {
    this.send(3628, { temple }, (opened) => this.model.postTodayBox(opened));
  }

  sendPasses(temple: number): void {
    this.send(3623, { temple }, (passes) => this.model.postPasses(passes));
  }

  /** Takes the reward for the player's own first perfect pass. */
  getPassViewRoleReward(temple: number, level: number): void {
    this.send(3624, { temple, level }, (passes) => this.model.postPasses(passes));
  }

  /** Takes that for the first pass of the server. */
  getPassViewReward(temple: number, level: number): void {
    this.send(3625, { temple, level }, (passes) => this.model.postPasses(passes));
  }

  sendRecords(temple: number): void {
    this.send(3626, { temple }, (records) => this.model.postRecords(records));
  }

  sendPlayers(temple: number, level: number): void {
    this.send(3627, { temple, level }, ({ players = [] }) => this.model.postPlayers(players));
  }
}
