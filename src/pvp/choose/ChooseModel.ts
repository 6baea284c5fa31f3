import type { txranking } from '../../../build/types/messages';
import { InBattleWin2 } from '../../battle/curtain/InBattleWin2';
import { FightModel } from '../../battle/flow/FightModel';
import { FightType } from '../../battle/sim/fightTypes';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { onSetback } from '../../framework/net/setback';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { RoleModel } from '../../role/RoleModel';
import type { ChooseHelper } from './ChooseHelper';

/** The matches for ranks: how the player stands in them, his match, and the one that he guesses on. */
export class ChooseModel extends BaseModel {
  main: txranking.S2c_txranking | undefined;
  /** The battles that have begun since the start of the match. */
  fightData: txranking.S2c_txranking_battle[] = [];
  /** Is it the player's own match that is fought? */
  isMatchFight = false;
  /** The battle flow shows a match only while this is set. */
  resBack = false;
  /** Whom the line-up screen shows on the other side. */
  enemyInfo: ReturnType<typeof ChooseHelper.getEnemyInfo> | undefined;
  /** The start of this match is out: a countdown that ends does not ask for it again. */
  isStarted = false;
  /** How the match that is watched has ended. */
  result: txranking.S2c_txranking_result | undefined;
  /** The battle whose result the player has seen and closed. */
  seenFid = '';
  guess: txranking.S2c_txranking_gamble | undefined;

  override init(): void {
    onSetback((refused) => refused === undefined && this.forgetFight(), this);
  }

  /** The line is lost: nobody knows whether the start has arrived. */
  private forgetFight() {
    this.fightData = [];
    this.isStarted = false;
  }

  onEnterSuc(info: txranking.S2c_entrance): void {
    this.dispatch('ENTER_INFO', info);
  }

  @post
  onMatchSuc(main: txranking.S2c_txranking) {
    this.main = main;
    return main;
  }

  // A match

  @post
  onDoMatchSuc(match: txranking.S2c_txranking_match) {
    this.isStarted = false;
    return match;
  }

  @post
  onDoMathcFail(code: number) {
    return code;
  }

  @post
  getFightData(battle: txranking.S2c_txranking_battle) {
    this.fightData.push(battle);
    return battle;
  }

  /** The view of the battle shows it at its end. Who has lost sight of that sees it now. */
  @post
  onFightResPushSuc(result: txranking.S2c_txranking_result) {
    const isWatched = this.fightData.some(({ fid }) => fid === result.fid);
    this.result = result;
    const isWon = RoleModel.checkSelfUid(result.win_uid);
    FightModel.ins().setFightResult({ ...result, result: Number(isWon), rinfo: result.reward }, FightType.CHOOSE_ARENA, false);
    if (!isWatched && !Vmgr.getView('ChooseFightView')) this.showResult(result);
    return result;
  }

  @post
  postSkipFight(result: txranking.S2c_txranking_result) {
    this.result = result;
    this.showResult(result);
    return result;
  }

  /** After a lost line the server may say it again. */
  private showResult(result: txranking.S2c_txranking_result) {
    if (result.fid !== this.seenFid) InBattleWin2.setCB(() => Vopen('ChooseResultView', result));
  }

  // What can be set, bought and taken

  @post
  postSkip({ skip }: txranking.S2c_txranking_set_skip) {
    if (this.main) this.main.skip = skip;
    return skip;
  }

  @post
  onBuyCntSuc(bought: txranking.S2c_buy_match) {
    if (this.main) Object.assign(this.main, bought);
    return bought;
  }

  @post
  postBox({ boxes = [] }: Partial<txranking.S2c_txranking_take_match_reward>) {
    if (this.main) this.main.boxes = boxes;
    return boxes;
  }

  @post
  onFstListSuc(grades: txranking.S2c_txranking_grade_reward) {
    return grades;
  }

  @post
  onFstRewSuc({ taken = [] }: Partial<txranking.S2c_txranking_take_grade_reward>) {
    return taken;
  }

  // Lists

  @post
  onReportSuc({ records = [] }: Partial<txranking.S2c_txranking_records>) {
    return records;
  }

  @post
  onRankSuc(ranks: Partial<txranking.S2c_txranking_rank>) {
    return ranks;
  }

  // Guessing

  @post
  onGuessSuc(guess: txranking.S2c_txranking_gamble) {
    this.guess = guess;
    return guess;
  }

  @post
  onVotePush(votes: txranking.S2c_txranking_gamble_vote) {
    if (this.guess?.index !== votes.index) return false;
    Object.assign(this.guess, votes);
    return votes;
  }

  @post
  onGuessFightPush(result: txranking.S2c_txranking_gamble_result) {
    return result;
  }

  @post
  onGuessListSuc({ records = [] }: Partial<txranking.S2c_txranking_gamble_records>) {
    return records;
  }
}
