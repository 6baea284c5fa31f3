/*
 * Sends the requests of the bounty board and writes the answers into RewardTaskModel, whose events
 * then redraw the views. Calls return at once; the model changes when the answer comes. Renewing
 * the board goes one step further: acceptChosen picks heroes for the offers of the ticked
 * qualities and sends them in one request.
 */
import { Conf } from '../../framework/config/Conf';
import { BaseController } from '../../framework/event/BaseController';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { RewardTaskHelper } from './RewardTaskHelper';
import { BountyStatus, RewardTaskModel } from './RewardTaskModel';

/** The bounty board: sends heroes out and brings home what they have earned. */
export class RewardTaskCtrl extends BaseController<RewardTaskModel> {
  constructor() {
    super(RewardTaskModel.ins());
    // A grade can also arrive without a request from here.
    this.listen(1203, (grade) => this.model.setGrade(grade));
  }

  sendRewardTaskInfo(): void {
    this.send(167, {}, (board) => this.model.setBoard(board));
  }

  /** Who is away? */
  sendDispatchHeroInfo(): void {
    this.send(528, {}, ({ heroes }) => this.model.setAway(heroes));
  }

  /** New offers; those of the chosen qualities start at once. */
  sendRefreshTask(): void {
    this.send(152, {}, (board) => {
      this.model.setBoard(board, true);
      this.acceptChosen();
    });
  }

  sendDispatchHero(heroes: readonly number[], id: number): void {
    this.send(150, { id, heroes: [...heroes] }, ({ task }) => {
      // Comes before setTasks, which dispatches a refresh: whoever asks for free heroes then must
      // no longer find these. addAway itself dispatches nothing.
      this.model.addAway(heroes);
      this.model.setTasks([task]);
    });
  }

  /** Ends a task for diamonds. */
  sendSpeed(id: number): void {
    this.send(525, { id }, ({ task }) => this.model.setTasks([task]));
  }

  sendGetReward(id: number): void {
    this.send(153, { id }, () => {
      this.model.removeTask(id);
      // The heroes of the collected task are still in the away set; asking anew replaces the whole
      // set.
      this.sendDispatchHeroInfo();
    });
  }

  /** Collects all that is finished. */
  sendOneGet(): void {
    this.send(526, {}, (board) => {
      this.model.setBoard(board);
      this.sendDispatchHeroInfo();
    });
  }

  /** Lets heroes be chosen by themselves, or not. */
  sendSetAccept(on: boolean): void {
    this.send(1421, { flag: on ? 1 : 0 }, ({ flag }) => this.model.setFlag(flag));
  }

  sendQuickType(types: readonly number[]): void {
    // What the server answers is kept, not what was sent.
    this.send(2105, { types: [...types] }, (set) => this.model.setQuick(set.types));
  }

  private acceptChosen() {
    const { mainData, quickId, taskList, isGetDispatchHero } = this.model;
    // Until the away list has been told, heroes who are out would look free.
    if (!mainData.flag || !quickId.length || !isGetDispatchHero) return;
    // Both are running remainders, because the tasks share one purse and one set of heroes. With
    // 10 points and tasks costing 6, 5 and 4, the first leaves 4, the second is skipped, and the
    // third still fits.
    let points = RoleModel.ins().getAttrValue(RoleAttr.TaskIntegral), free = RewardTaskHelper.freeHeroes();
    const wanted = taskList.filter(({ Status, Id }) => Status === BountyStatus.OFFERED && quickId.includes(Conf.RTInfo[Id]!.Rare));
    const wishes = wanted.flatMap((task) => {
      const chosen = RewardTaskHelper.screenPerCDT(task.Id, free), { qualityCDT, campCDT } = RewardTaskHelper.getDoneCDT(chosen, task.Id);
      const need = RewardTaskHelper.needOf(task);
      // A task skipped here takes neither points nor heroes from those after it.
      if (need > points || ![...qualityCDT, ...campCDT].every(({ isMet }) => isMet)) return [];
      points -= need;
      free = free.filter((hero) => !chosen.includes(hero));
      return [{ id: task.Id, heroes: chosen.map(({ Id }) => Id) }];
    });
    if (!wishes.length) return;
    this.send(2106, { tasks: wishes }, ({ tasks }) => {
      this.model.addAway(wishes.flatMap(({ heroes }) => heroes));
      this.model.setTasks(tasks);
    });
  }
}
