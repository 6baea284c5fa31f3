import { BaseController } from '../../framework/event/BaseController';
import { LuxuryGiftModel } from './LuxuryGiftModel';

/** The honours of all platforms, and their order: asks for them, likes players, and takes what the levels bring. */
export class LuxuryGiftCtrl extends BaseController<LuxuryGiftModel> {
  constructor() {
    super(LuxuryGiftModel.ins());
    this.listen(2757, (order) => this.model.getOrderRewardUI(order));
  }

  getOrderRewardUI(): void {
    this.send(2758, {}, (order) => this.model.getOrderRewardUI(order));
  }

  /** All that can be taken. */
  getAllOrderReward(): void {
    this.send(2759, {}, (order) => this.model.getOrderRewardUI(order));
  }

  /** Buys so many levels. */
  upLvOrder(count: number): void {
    this.send(2760, { grade: count }, (order) => this.model.getOrderRewardUI(order));
  }

  /** The best of a season, or of the latest one. */
  getFameHallUi(season?: number): void {
    this.send(2707, season === undefined ? {} : { season_no: season }, (hall) => this.model.getFameHallUiCB(hall));
  }

  sendLike(place: number): void {
    this.send(4990, { rank: place }, (reply) => this.model.postLike({ ...reply, $arg: place }));
  }

  getFameHallRank(): void {
    this.send(4991, {}, (ranking) => this.model.getFameHallRank(ranking));
  }

  /** The team in which somebody's hero stands at that place. */
  checkHeroInfo(season: number, uid: number, heroNo: number, pos: number): void {
    this.send(2710, { season_no: season, uid, hero_no: heroNo }, (team) => this.model.checkHeroInfo({ ...team, $arg: pos }));
  }

  getCollectData(): void {
    this.send(2708, {}, (collection) => this.model.getCollectCB(collection));
  }

  /** Puts a card into the showcase; 0 clears it. */
  setShowCollect(item: number, season: number): void {
    this.send(2709, { item_no: item, season_no: season }, (collection) => this.model.getCollectCB(collection));
  }
}
