import type { cpfleaguechampion, cpfleaguechampion_hof, sent } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { DAY, nextAt } from '../../framework/util/seconds';
import { utilHooks } from '../../framework/util/utilHooks';
import { OthersHeroHelper } from '../../hero/collection/others/OthersHeroHelper';
import { type OrderRow, RewardState } from '../../ui/order/OrderRow';
import { LuxuryGiftHelp } from './LuxuryGiftHelp';

type Order = sent.league_warorder.S2c_RewardUi;
type Hall = cpfleaguechampion_hof.S2c_main_ui;
type Card = cpfleaguechampion_hof.Card;

export const Collection = { SEEN: 0, CHOOSING: 1 } as const;

/** The honours of all platforms, and their order. */
export class LuxuryGiftModel extends BaseModel {
  /** The season whose best are shown, and the latest one; 0 for none. */
  lookSeaon = 0;
  curSeaon = 0;
  roleInfoList: cpfleaguechampion.MatchPlayer[] = [];
  /** The places that the player has liked since the last season has ended. */
  likeList: readonly number[] = [];
  /** When he can like them, by the server's clock. */
  likeStartTime = 0;
  likeEndTime = 0;
  /** Does he look at his collection, or choose the card that he shows? Its number and season; 0 for none. */
  setStatus: number = Collection.SEEN;
  selItem = 0;
  selSeason = 0;
  mainData: Order | undefined;
  /** The level of the order, and the points of the next one. */
  level = 0;
  curExp = 0;
  /** Its levels with their rewards. */
  rewList: OrderRow[] = [];
  /** The level that the list begins with: the first that brings something, or is still to come. */
  index = 0;

  get isHigh(): boolean {
    return this.mainData?.is_buy === 1;
  }

  // The fame hall

  @post
  getFameHallUiCB(hall: Hall) {
    const { season_no, seasons = [], rinfo = [], liked = [], etime } = hall;
    this.lookSeaon = season_no;
    this.curSeaon = Math.max(0, ...seasons);
    this.roleInfoList = rinfo.toSorted((a, b) => a.rank! - b.rank!);
    this.likeList = liked;
    this.likeStartTime = nextAt(etime);
    this.likeEndTime = this.likeStartTime + Conf.LeagueChampionCnf.LikePeriod * DAY;
    return hall;
  }

  @post
  getFameHallRank(ranking: Partial<cpfleaguechampion_hof.S2c_like_rank>) {
    return ranking;
  }

  /** `$arg` is the place that he has liked. */
  @post
  postLike({ $arg: place, liked = [] }: Partial<cpfleaguechampion_hof.S2c_like> & { $arg: number }) {
    const player = this.roleInfoList.find(({ rank }) => rank === place);
    this.likeList = liked;
    if (player) player.likes = (player.likes ?? 0) + 1;
    return place;
  }

  /** Shows the heroes of a team, from the one at the place `$arg` on. */
  @post
  checkHeroInfo(team: cpfleaguechampion_hof.S2c_view_heros & { $arg: number }) {
    const { $arg: pos, hero = [], photo, name, frame } = team;
    OthersHeroHelper.showAllHeroViewByPos(pos, hero, photo, name, frame);
    return team;
  }

  /** Only the best of the latest season are liked, for some days after it. */
  checkIsCanLike(place: number, season: number): boolean {
    const { likeList } = this;
    return season === this.curSeaon && likeList.length < Conf.LeagueChampionCnf.LikeCount && !likeList.includes(place) && this.duringZan();
  }

  duringZan(): boolean {
    const now = utilHooks.serverTime();
    return this.likeStartTime <= now && now < this.likeEndTime;
  }

  // The collection

  @post
  getCollectCB(collection: Partial<cpfleaguechampion_hof.S2c_collect_ui>) {
    return collection;
  }

  @post
  changeStatus(status: number) {
    this.setStatus = status;
    return status;
  }

  /** Chooses the card that he shows, or none. */
  @post
  setCollectShow(card?: Card) {
    this.selItem = card?.item_no ?? 0;
    this.selSeason = card?.season_no ?? 0;
    return card;
  }

  isChosen({ item_no, season_no }: Card): boolean {
    return item_no === this.selItem && season_no === this.selSeason;
  }

  // The order

  @post
  getOrderRewardUI(order: Order): Order {
    this.mainData = order;
    this.countLevel(order.exp);
    this.rewList = this.rowsOf(order);
    const first = this.rewList.find(({ LowState }) => LowState === RewardState.READY || LowState === RewardState.CLOSED);
    this.index = first?.Id ?? 0;
    return order;
  }

  private countLevel(exp: number) {
    const steps = LuxuryGiftHelp.getOrderLvCfg();
    let level = 0, left = exp;
    while (steps[level] && left >= steps[level]!.MaxExp) left -= steps[level++]!.MaxExp;
    this.level = steps[level] ? level : LuxuryGiftHelp.getMaxGrade();
    this.curExp = steps[level] ? left : 0;
  }

  private rowsOf({ exp, reward_com = [], reward_high = [] }: Order): OrderRow[] {
    const low = reward_com.toSorted((a, b) => a.grade - b.grade), high = reward_high.toSorted((a, b) => a.grade - b.grade);
    const IsOneGet = low.filter(({ reward_state }) => reward_state === RewardState.READY).length > 1;
    let Experience = 0;
    return low.map(({ grade: Id, reward_state: LowState }, Index) => {
      const { ComRewardNo = 0, HighRewardNo = 0, IsNode } = LuxuryGiftHelp.getGradeRewCfg(Index) ?? {};
      const Exp = LuxuryGiftHelp.getGradeExp(Math.max(0, Index - 1));
      if (Index) Experience += Exp;
      return {
        Id, Index, type: 1, LowRew: ComRewardNo, HighRew: HighRewardNo,
        LowState, HighState: high[Index]?.reward_state ?? RewardState.CLOSED,
        IsHigh: !!IsNode, IsBuyHigh: this.isHigh, IsOneGet, Experience, Exp, Score: exp, isLast: Index === low.length - 1, toIndex: 0,
      };
    });
  }
}
