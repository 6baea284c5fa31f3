/*
 * Carries messages between the server and ChooseModel. Pushes are bound once in the constructor,
 * while most requests hand their reply straight to a method of the model, which views observe; the
 * views therefore ask here and redraw from there. The model's isStarted flag is shared by the two
 * ways into the player's own match, playing it and skipping it, and keeps them from starting it
 * twice.
 */
import type { txranking } from '../../../build/types/messages';
import { InBattleWin2 } from '../../battle/curtain/InBattleWin2';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import { BaseController } from '../../framework/event/BaseController';
import { OthersHeroHelper } from '../../hero/collection/others/OthersHeroHelper';
import { Toast } from '../../ui/toast/Toast';
import { ChooseHelper } from './ChooseHelper';
import { ChooseModel } from './ChooseModel';

/** How long the curtain stays before a battle, in seconds. */
const CURTAIN = { least: 2, most: 8 } as const;

/** Matches for ranks among all servers, and guesses on those of others. */
export class ChooseCtrl extends BaseController<ChooseModel> {
  constructor() {
    super(ChooseModel.ins());
    this.listen(1365, (battle) => this.model.getFightData(battle));
    this.listen(1361, (result) => this.model.onFightResPushSuc(result));
    this.listen(1374, (votes) => this.model.onVotePush(votes));
    this.listen(1364, (result) => {
      // Cleared before the model is told, because a view that observes onGuessFightPush may open
      // the battle in answer, and that battle is not the player's own match.
      this.model.isMatchFight = false;
      this.model.onGuessFightPush(result);
    });
    // This push carries nothing that is used here; it only causes the guess to be fetched anew.
    this.listen(1414, () => this.sendGuessMsg());
  }

  sendEnterMsg(): void {
    this.send(1367, {}, (info) => this.model.onEnterSuc(info));
  }

  sendMatchMsg(): void {
    this.send(1376, {}, (main) => this.model.onMatchSuc(main));
  }

  sendGuessMsg(): void {
    this.send(1373, {}, (guess) => this.model.onGuessSuc(guess));
  }

  sendDoMatchMsg(): void {
    // A refusal goes to the model as well, so whoever waits for an opponent can learn of it there.
    this.send(1369, {}, (match) => this.model.onDoMatchSuc(match), (code) => this.model.onDoMathcFail(code));
  }

  sendReportMsg(): void {
    this.send(1370, {}, (records) => this.model.onReportSuc(records));
  }

  sendFstListMsg(): void {
    this.send(1375, {}, (grades) => this.model.onFstListSuc(grades));
  }

  sendFstRewMsg(grade: number): void {
    this.send(1363, { grade }, (taken) => this.model.onFstRewSuc(taken));
  }

  sendRankMsg(): void {
    this.send(1371, {}, (ranks) => this.model.onRankSuc(ranks));
  }

  sendBuyCntMsg(count: number): void {
    this.send(1362, { count }, (bought) => this.model.onBuyCntSuc(bought));
  }

  sendVoteMsg(index: number, side: number): void {
    // No reply is awaited here; new votes reach the model through push 1374.
    this.send(1368, { index, side });
  }

  sendGuessListMsg(): void {
    this.send(1366, {}, (records) => this.model.onGuessListSuc(records));
  }

  sendLeaveMsg(): void {
    this.send(1391, {});
  }

  sendLookHeroInfo(uid: number, team: number, view: number, pos?: number): void {
    // The position is not sent: the server answers with all the heroes, and pos only tells the
    // helper which one to show.
    this.send(1432, { uid, team, view }, ({ heros = [], photo, name, frame }) => {
      OthersHeroHelper.showAllHeroViewByPos(pos, heros, photo, name, frame);
    });
  }

  sendSkip(skip: number): void {
    this.send(2319, { skip }, (reply) => this.model.postSkip(reply));
  }

  sendMatchCntRewMsg(times: number): void {
    this.send(2306, { times }, (boxes) => this.model.postBox(boxes));
  }

  // The player's match

  /**
   * The match begins: its battle comes by itself. Two countdowns may end at once, so each match is started once; `again`
   * is the player who presses the button.
   */
  sendStartFight(again = false): void {
    const { model } = this, params = { isCountDown: false, endConfirm: 1 };
    // The first countdown finds isStarted false, goes on and sets it; a second one returns here. A
    // press with again passes, but then the queues below are not emptied, as the match already
    // counts as started.
    if (model.isStarted && !again) return;
    // Of the last match nothing counts any more.
    if (!model.isStarted) for (const type of ChooseHelper.fightTypes) FightModel.ins().cleanQueueRp(type);
    // This has to follow the emptying of the queues, which tests isStarted before it is set here.
    Object.assign(model, { fightData: [], isMatchFight: true, isStarted: true, resBack: true });
    // Set before the request goes out, since the battle arrives unasked and needs its parameters
    // by then.
    FightCtrl.ins().setParams(ChooseHelper.fightTypes, [params]);
    InBattleWin2.show(CURTAIN.least, CURTAIN.most);
    this.send(1372, {});
  }

  /** Only its result comes. */
  sendSkipFight(refused?: () => void): void {
    // Set before the reply, so that a countdown ending meanwhile does not start the same match. A
    // refusal takes it back, lifts the curtain and shows the error before the caller's own handler
    // runs.
    this.model.isStarted = true;
    this.send(2318, {}, (result: txranking.S2c_txranking_result) => this.model.postSkipFight(result), (code) => {
      this.model.isStarted = false;
      InBattleWin2.hide();
      Toast.popError(code);
      refused?.();
    });
  }
}
