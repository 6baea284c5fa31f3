import type { bulletchat, cpfleaguechampion as champion, platform_war } from '../../../build/types/messages';
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { WinPushMgr } from '../../framework/view/WinPushMgr';
import { RoleHelper } from '../../role/RoleHelper';
import { PeakHelper } from './PeakHelper';

/** The server's notices after the login: a season or a part of it begins, or one is over. */
const OPENING: readonly number[] = [0, 4, 8, 16];
const OVER = 3;
const CITY = 'AirShipView';

type Tagged = readonly platform_war.Tagged[];
const countOf = (tags: Tagged | undefined, name: string) => tags?.find(({ tagtype }) => tagtype === name)?.count ?? 0;

/** A hero in the line-up of a match, whom somebody wants to see. */
export interface ViewedHero {
  readonly id?: number;
  readonly uid?: number;
  readonly heroNo?: number;
}

/** A ranking: 1 the championship, 2 the arena that lets into it, 3 who gives most. */
export type Ranks = Partial<champion.S2c_final_rank & platform_war.S2c_GetRank> & { readonly kind: 1 | 2 | 3 };

/** The peak championship. Nearly all of it passes through: windows hear the answers by the names of these methods. */
export class PeakModel extends BaseModel {
  /** The season that runs or comes next, and between two of them the start of the last one. */
  sTime: number | undefined;
  eTime: number | undefined;
  lastStime: number | undefined;
  likeds: readonly number[] | undefined;
  myRank: number | undefined;
  /** Battles that are still to be seen. */
  fids: string[] = [];
  /** Does the view of battles show the score, and what others write? */
  showPoint = true;
  fightBullet = true;
  /** Has a battle been asked for whose view is not there yet? */
  isOpening = false;
  /** What either side has won before the battles that are seen. */
  lWins: number | undefined;
  rWins: number | undefined;
  /** When the player has last let words fly over a battle. */
  saidAt = 0;
  /** How popular players are, by their uids, and the heat of all as `sum`. */
  hot: { sum: number; [uid: number]: number | undefined } = { sum: 0 };
  /** The holy ware of a hero, by his id. */
  SQMap: Record<number, number | undefined> = {};

  shiftFids(): string | undefined {
    return this.fids.shift();
  }

  /** Nobody watches battles any more, or none could be had: the next ones are shown as usual. */
  @post
  endReplay(): void {
    this.fids = [];
    this.showPoint = this.fightBullet = true;
    this.isOpening = false;
  }

  // The season

  @post
  pushLoginMsg({ stime, etime }: champion.S2c_match_stat): void {
    this.sTime = stime;
    this.eTime = etime;
  }

  @post
  postStateChage(): void {}

  @post
  postTop(main: champion.S2c_main) {
    const { stime, etime, lastStime, liked, myArena } = main;
    Object.assign(this, { sTime: stime, eTime: etime, lastStime, likeds: liked ?? [], myRank: myArena });
    return main;
  }

  @post
  postLike(likes: Partial<champion.S2c_like>) {
    this.likeds = likes.liked ?? [];
    return likes;
  }

  pushWindow(news: champion.S2c_match_pop): void {
    const { top } = news;
    if (top === OVER) WinPushMgr.addWin({ view: 'PeakPushEndView', param: [news], doViews: [CITY], isNews: true });
    else if (OPENING.includes(top) && !PeakHelper.getPushKey('PeakPushOpenView')) {
      WinPushMgr.addWin({ view: 'PeakPushOpenView', param: [top], doViews: [CITY], isNews: true });
    }
  }

  pushLoginGuess(): void {
    WinPushMgr.addWin({ view: 'PeakLoginGuessView', doViews: [CITY], isNews: true });
  }

  // Matches

  @post
  postMatch(match: champion.S2c_match) {
    return match;
  }

  @post
  postSwitchAudition(sheet: champion.S2c_pre_match) {
    return sheet;
  }

  @post
  postPreview(pairs: champion.S2c_pre_arrange) {
    return pairs;
  }

  @post
  postSheetPlayer(sheet: Partial<champion.S2c_pre_players>) {
    return sheet;
  }

  @post
  postCourse(day: champion.S2c_rep_arrange) {
    return day;
  }

  @post
  postMap(bracket: Partial<champion.S2c_rep_map_arrange>) {
    return bracket;
  }

  @post
  postRecord({ list }: Partial<champion.S2c_my_versus>) {
    return list ?? [];
  }

  @post
  postRank(ranks: Ranks) {
    return ranks;
  }

  @post
  postPlayerInfo(player: champion.MatchPlayer) {
    return player;
  }

  /** Somebody in a line-up was tapped. */
  @post
  postViewHero(hero: ViewedHero) {
    return hero;
  }

  @post
  postPlayerHeroInfo(heroes: champion.S2c_view_heros & { $arg: number }) {
    return heroes;
  }

  /** Of two answers the server's own word counts; a ware in the bag knows too who wears it. */
  @post
  postSQ({ list }: Partial<champion.S2c_worn_pyx>): void {
    const bag = BagModel.ins();
    for (const { heroId, pyxId } of list ?? []) this.SQMap[heroId] = pyxId;
    for (const no of Object.keys(Conf.PyxRemouldData).map(Number)) {
      const { WearId, Id } = (bag.getGoodsNumByNo(no) > 0 && bag.getBagInfoByNo(no)) || {};
      if (WearId && Id) this.SQMap[Number(WearId)] ??= Id;
    }
  }

  // Guesses

  @post
  postGuess(guess: champion.S2c_gamble) {
    return guess;
  }

  @post
  postGuessBet(bet: champion.S2c_gamble_vote) {
    return bet;
  }

  @post
  postMyGuess({ list }: Partial<champion.S2c_gamble_record>) {
    return list;
  }

  @post
  pushGuess(bets: champion.S2c_gamble_vote_update) {
    return bets;
  }

  @post
  pushCoin({ coins }: champion.S2c_gamble_coins) {
    return coins;
  }

  /** A battle was fought on which players guess. */
  @post
  pushFight({ fid }: champion.S2c_gamble_battle): void {
    this.fids.push(fid);
  }

  @post
  pushGuessEnd(end: Partial<champion.S2c_gamble_end>) {
    this.pushPackage(end);
    return end;
  }

  // Lucky bags

  @post
  pushPackage(draw: Partial<champion.S2c_rest_lucky>) {
    return draw;
  }

  @post
  packageShowEnd(): void {}

  @post
  postPackage(bags: champion.S2c_lucky_dog) {
    return bags;
  }

  @post
  postPackageList(winners: Partial<champion.S2c_lukcy_list>) {
    return winners;
  }

  // Gifts

  /** A row of the gifts wants to give so many of it. */
  @post
  doGive(id: number, use: number) {
    return { id, use };
  }

  @post
  postGift({ buy_info }: Partial<platform_war.S2c_GetBuyInfo>) {
    return buy_info;
  }

  @post
  postBuyGift(bought: platform_war.S2c_BuyGift) {
    return bought;
  }

  @post
  postGiveGift(given: platform_war.S2c_SendGift) {
    return given;
  }

  @post
  pushGiftMsg(gift: platform_war.S2c_PushGift) {
    return gift;
  }

  @post
  postGiftTop({ f_server_name, f_rank_name }: platform_war.S2c_GetFirstName) {
    return RoleHelper.serAndName(f_server_name, f_rank_name);
  }

  @post
  postHot({ heat_task }: Partial<platform_war.S2c_GetHeatTask>) {
    return heat_task;
  }

  @post
  postPlayerHot({ role_list = [], all_rinfo }: Partial<platform_war.S2c_GetOtherInfo | platform_war.S2c_GetRoleInfo>) {
    for (const { uid, rinfo } of Array.isArray(role_list) ? role_list : [role_list]) this.hot[uid] = countOf(rinfo, 'platformpopval');
    this.hot.sum = countOf(all_rinfo, 'platformheatval');
    return this.hot;
  }

  // Predictions

  @post
  postPrediction(topics: Partial<champion.S2c_predict>) {
    return topics;
  }

  @post
  postMyPrediction({ list }: Partial<champion.S2c_my_predict>) {
    return list;
  }

  @post
  postRating(likes: Partial<champion.S2c_predict_topic_likes>) {
    return likes;
  }

  /** A player was chosen in the window of a topic. */
  @post
  postRatingSelPlayer(uid: number) {
    return uid;
  }

  @post
  postChooseSuc(): void {}

  @post
  postGetRatingRew(): void {}

  // Settings and comments

  @post
  onVoiceInfo(voices: Partial<platform_war.S2c_GetVoiceInfo>) {
    return voices;
  }

  @post
  pushDelVoice(voice: platform_war.C2s_DelVoiceInfo) {
    return voice;
  }

  @post
  pushNewBullet(comments: Partial<bulletchat.S2c_push_bulletchat>) {
    return comments;
  }
}
