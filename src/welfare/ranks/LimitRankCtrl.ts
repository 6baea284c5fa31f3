/*
 * Carries the messages of the rankings between server and model. Answers about a board go into the
 * model, which tells the views; a notice that a board has begun waits there as news until
 * isTowerRankPushView turns it into a window.
 */
import { BaseController } from '../../framework/event/BaseController';
import { AppVars } from '../../framework/util/AppVars';
import { WinPushMgr } from '../../framework/view/WinPushMgr';
import { OSLimitActTypes, OSLimitRankIds } from '../rankKinds';
import { LimitRankModel } from './LimitRankModel';

/** The rankings of a server's first weeks: asks how they stand, and takes what points bring. */
export class LimitRankCtrl extends BaseController<LimitRankModel> {
  constructor() {
    super(LimitRankModel.ins());
    // The notice names a board, but news holds a kind: board 3 becomes kind 2.
    this.listen(4368, ({ board }) => (this.model.news = OSLimitRankIds.indexOf(board)));
  }

  limitRankMainUI(board: number): void {
    this.follow(board);
    this.send(4365, { board }, (body) => this.model.setTaken(board, body));
  }

  limitRankUI(board: number): void {
    this.follow(board);
    this.send(4366, { board }, (body) => this.model.setRanks(board, body));
  }

  limitRankReward(board: number, task: number): void {
    this.send(4367, { board, task }, (body) => this.model.setTaken(board, body));
  }

  /** Announces a ranking that has begun, each one once. */
  isTowerRankPushView(_isBack = false): void {
    const { news } = this.model;
    if (news === undefined || AppVars.isAuditing) return;
    // Clearing the news before the window is queued is what keeps a later call from announcing it
    // again. During an audit the news stays.
    this.model.news = undefined;
    WinPushMgr.addWin({ view: 'TowerRwRankActShowView', param: [news], doViews: ['AirShipView'], isNews: true });
  }

  private follow(board: number) {
    // Board 3 stands at index 2, so the type becomes 27.
    this.model.type = OSLimitActTypes[OSLimitRankIds.indexOf(board)]!;
  }
}
