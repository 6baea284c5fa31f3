/*
 * Links the server's messages about the contests with `ChampionModel`. Answers to questions and
 * notices that come unasked both end in a method of the model, and nothing is kept here. Most
 * questions carry `c_type`, the number of the contest, so one set of messages serves several
 * contests.
 */
import { BaseController } from '../../framework/event/BaseController';
import { ChampionModel } from './ChampionModel';
import { Contest } from './championRecords';

/**
 * The kinds of news that share message 4824. They must match the numbers the server sends.
 */
const Notice = { BEGINS: 1, GUESS: 2, OVER: 3, LAST_32: 4, LAST_8: 5 } as const;

/** Asks for the contests in stages. Each question says which one: those of other modes ask here as well. */
export class ChampionCtrl extends BaseController<ChampionModel> {
  constructor() {
    super(ChampionModel.ins());
    const { model } = this;
    // A kind not listed in `Notice` is passed over without effect.
    this.listen(4824, (notice) => {
      const { c_type, kind } = notice;
      if (kind === Notice.BEGINS) model.championOpenPushSuc(c_type);
      else if (kind === Notice.GUESS) model.champuonAroundPushSuc(notice, c_type);
      else if (kind === Notice.OVER) model.paiweiEndPushSuc(notice, c_type);
      else if (kind === Notice.LAST_32) model.champion32PushSuc(notice, c_type);
      else if (kind === Notice.LAST_8) model.championwin8PushSuc(notice, c_type);
    });
    // The contest is also given as an argument of its own, as with most of the notices above.
    this.listen(4825, (end) => model.championEndRankSuc(end, end.c_type));
    this.listen(4826, (reward) => model.guessRewardPushSuc(reward));
    this.listen(4827, (coins) => model.pushCoinSuc(coins));
  }

  sendEnterMsg(c_type: number): void {
    this.send(4810, { c_type }, (body) => this.model.enterSuc(body));
  }

  /** How a contest stands, and the first three of the last one. */
  sendChampionMain(c_type: number, fightType?: number): void {
    // `postUpdateMain` gets every answer, so its listeners must check `c_type` themselves.
    // `mainSuc` gets only the contest whose window was opened last: with `uiType` 2, an answer for
    // 1 stops before it. While no `uiType` is set, the comparison is of `c_type` with itself and
    // each answer passes.
    this.send(4811, { c_type }, (body) => {
      const { model } = this;
      model.postUpdateMain(body);
      // The hub asks for all of them; the windows show one.
      if (c_type === (model.uiType ?? c_type)) model.mainSuc(body, fightType);
    });
  }

  sendMyBattleMsg(c_type: number): void {
    this.send(4812, { c_type }, (body) => this.model.battleSuc(body));
  }

  /** The match on which players guess; or only its odds. */
  sendGuessMsg(c_type: number, onlyRates = false): void {
    // The wish for the odds alone travels as the number 1 in `is_targuess`, the full question as
    // 0.
    this.send(4813, { c_type, is_targuess: onlyRates ? 1 : 0 }, (body) => this.model.guessSuc(body));
  }

  /** A part of the bracket: 1 a quarter of the field, by its number; 2 the last four. */
  sendMapMsg(c_type: number, mapType: number, param: number): void {
    this.send(4814, { c_type, mapType, param }, (body) => this.model.onMapSuc(body));
  }

  sendRankMsg(c_type: number): void {
    this.send(4815, { c_type }, (body) => this.model.rankSuc(body));
  }

  sendMyRankMsg(c_type: number): void {
    this.send(4816, { c_type }, (body) => this.model.myRankSuc(body));
  }

  /**
   * Serves any contest; the two methods below fix the contest, so that `ChampionBetView` needs to
   * pass only the player and the coins.
   */
  sendBetMsg(c_type: number, uid: string, coin: number): void {
    this.send(4817, { c_type, uid, coin }, (body) => this.model.betSuc(body));
  }

  sendBet1Msg(uid: string, coin: number): void {
    this.sendBetMsg(Contest.LOCAL, uid, coin);
  }

  sendBet2Msg(uid: string, coin: number): void {
    this.sendBetMsg(Contest.CROSS, uid, coin);
  }

  sendMyGuessMsg(c_type: number): void {
    this.send(4818, { c_type }, (body) => this.model.myGuessSuc(body));
  }

  sendMyBattleListMsg(c_type: number): void {
    this.send(4819, { c_type }, (body) => this.model.myBattleListSuc(body));
  }

  sendMobai1Msg(rank: number): void {
    this.sendMobaiMsg(Contest.LOCAL, rank);
  }

  sendMobai2Msg(rank: number): void {
    this.sendMobaiMsg(Contest.CROSS, rank);
  }

  /**
   * The questions about tasks carry no contest: level and rewards are asked for without one.
   */
  sendTaskInfoMsg(): void {
    this.send(4821, {}, (body) => this.model.taskInfoSuc(body));
  }

  sendTaskGradeMsg(): void {
    this.send(4822, {}, (body) => this.model.taskGradeSuc(body));
  }

  sendGetTaskGradeMsg(grade: number): void {
    this.send(4823, { grade }, (body) => this.model.getTaskGradeSuc(body));
  }

  /**
   * The answer is handled like that of `sendChampionMain`, so the shown state follows at once
   * without a second question. Here `mainSuc` is called without comparing `uiType`.
   */
  private sendMobaiMsg(c_type: number, rank: number) {
    this.send(4820, { c_type, rank }, (body) => {
      this.model.postUpdateMain(body);
      this.model.mainSuc(body);
    });
  }
}
