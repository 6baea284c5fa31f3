/*
 * Sends the requests of the platform league and passes the answers to AbattoirModel, which the
 * views observe. Four messages are listened for from the start, because the server also sends them
 * unasked: rivals, fight results, challenge counts and the main info. A challenge depends on this:
 * its request has no answer handler, and its outcome comes as a pushed result. Refused searches
 * and challenges clean up what they had put on the screen before they show the error.
 */
import type { battle } from '../../../build/types/messages';
import { InBattleWin2 } from '../../battle/curtain/InBattleWin2';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Lang } from '../../framework/config/Lang';
import { BaseController } from '../../framework/event/BaseController';
import { Vclose } from '../../framework/view/ViewMgr';
import { Toast } from '../../ui/toast/Toast';
import { AbattoirModel } from './AbattoirModel';

/** What likes in a ranking count for. */
const Likes = { ZONE: 1, ALL: 2 } as const;
/** How a battle is begun: 1 with a line-up, 2 with the last one, and only its result is told. */
const SKIPS = 2;
/** How long the curtain stays then, in seconds. */
const CURTAIN = { least: 1, most: 8 } as const;

/** Asks for the league of all platforms. */
export class AbattoirCtrl extends BaseController<AbattoirModel> {
  constructor() {
    super(AbattoirModel.ins());
    const { model } = this;
    this.listen(2780, (rivals) => model.onPushMatchInfo(rivals));
    this.listen(2800, (result) => model.onFightResult(result));
    this.listen(2810, (counts) => model.onChallengeTimesUpdate(counts));
    this.listen(2821, (info) => model.onMainInfo(info));
  }

  sendMainInfo(): void {
    // Ends in the same model method as the pushed 2821, so asked and unasked info are treated
    // alike.
    this.send(2795, {}, (info) => this.model.onMainInfo(info));
  }

  // Tiers

  sendGetTierInfo(): void {
    this.send(2761, {}, (info) => this.model.onGetTierInfo(info));
  }

  /** The client has shown the tier in which the player stands. */
  sendSetTier(): void {
    this.send(2811, {}, ({ co_tier_no }) => {
      // The tier info may not have arrived yet, in which case there is nothing to update.
      if (this.model.dt) this.model.dt.co_tier_no = co_tier_no;
    });
  }

  sendViewRoles(tier_no: number): void {
    this.send(2764, { tier_no }, (roles) => this.model.onViewRoles(roles));
  }

  sendGetTierReward(): void {
    this.send(2766, {}, (taken) => this.model.onGetTierReward(taken));
  }

  sendGetScreenInfo(start: number, count: number): void {
    // Both ends are inclusive, hence the minus one: start 11 and count 10 ask for 11 to 20.
    this.send(2783, { start_cnt: start, end_cnt: start + count - 1 }, (reply) => this.model.onGetScreenInfo(reply));
  }

  // Challenges

  /** Opponents: those whom he has, or others. */
  sendMatch(isFirst: boolean): void {
    // isFirst is added to the reply, so that the model can tell a first look from a change of
    // opponents. On refusal the match window closes, as it would have nobody to show.
    this.send(2767, { match_type: isFirst ? 0 : 1 }, (reply) => this.model.onMatch({ ...reply, isFirst }), (code) => {
      Vclose('AbattoirMatchView');
      Toast.popError(code);
    });
  }

  /** Opens the line-up screen against an opponent. */
  sendDisplay(match_pos: number, uid: number): void {
    this.send(2762, { match_pos, uid }, (display) => FightCtrl.ins().onRequestDisplay(display));
  }

  /** The battle comes by itself. */
  sendChallenge(set_type: number, match_pos: number, uid: number, owarlist?: readonly battle.unit[], assist_id?: number): void {
    this.model.isLost = false;
    // A skipped battle has no scene, so the curtain covers the wait for its result. It goes up
    // before sending, so that a quick refusal finds it there to hide.
    if (set_type === SKIPS) InBattleWin2.show(CURTAIN.least, CURTAIN.most);
    // Fields without a value are left out entirely, and an assist_id of 0 counts as none. The
    // line-up is copied because the message wants an array that may be changed.
    const lineup = { ...(owarlist && { owarlist: [...owarlist] }), ...(assist_id && { assist_id }) };
    this.send(2788, { set_type, match_pos, uid, ...lineup }, undefined, (code) => {
      InBattleWin2.hide();
      Toast.popError(code);
    });
  }

  sendBuyChallengeTimes(add_cnt: number): void {
    this.send(2818, { add_cnt }, () => Toast.popTip(Lang.ABATTOIR_TIP17));
  }

  sendSetSkipState(isOn: boolean): void {
    // The model changes with the reply and not before, so a refused switch leaves the old state.
    this.send(2819, { skip_state: isOn ? 1 : 0 }, (reply) => this.model.onSetSkipState(reply));
  }

  /** Its window opens with the answer. */
  sendGetRecord(get_type = 1): void {
    this.send(2789, { get_type }, (records) => this.model.onGetRecord(records));
  }

  // Rankings

  sendGetServerRank1(): void {
    // The second argument says what likes in this list count for. The plain ranking of sendGetRank
    // passes none.
    this.send(2772, {}, (ranks) => this.model.onGetRank(ranks, Likes.ALL));
  }

  sendGetServerRank2(): void {
    this.send(2773, {}, (ranks) => this.model.onGetRank(ranks, Likes.ZONE));
  }

  sendGetRank(): void {
    this.send(2796, {}, (ranks) => this.model.onGetRank(ranks));
  }

  sendLike(uid: number, server_id: number | string): void {
    // The server number may come as a number or as text and is sent as text. Without a lickType in
    // the model, set_type is 0.
    this.send(2809, { uid, server_id: `${server_id}`, set_type: this.model.lickType ?? 0 }, (reply) => this.model.onLike(reply));
  }

  // Battles of others

  sendCompetitionEvent(get_type: number): void {
    this.sendCompetition(get_type);
  }

  sendCompetition(get_type: number, rank_type?: number): void {
    this.send(2784, { get_type, ...(rank_type && { rank_type }) }, (reply) => this.model.onCompetitionEvent(reply));
  }

  sendCompetitionCollection(get_type: number, rank_type?: number): void {
    // The same message as sendCompetition but another model method, so that the collection does
    // not overwrite the list of battles in the tab.
    this.send(2784, { get_type, ...(rank_type && { rank_type }) }, (reply) => this.model.onCompetitionCollectionEvent(reply));
  }

  sendCompetitionLike(index_id: number): void {
    this.send(2815, { index_id }, (reply) => this.model.onCompetitionLike(reply));
  }

  /** `set_type`: 1 collects, 0 removes. */
  sendCompetitionCollect(get_type: number, rank_type: number | undefined, index_id: number, set_type: number): void {
    this.send(2806, { get_type, index_id, set_type, ...(rank_type && { rank_type }) }, (reply) => this.model.onCompetitionCollect(reply));
  }
}
