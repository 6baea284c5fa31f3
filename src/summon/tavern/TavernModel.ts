/*
 * Keeps the server's answers about draws and answers questions about them. Replies come in through
 * the upper methods, which store them and in several cases dispatch REFRESH_TAVERN_MAIN. The
 * lookups further down join that state to the tables of TavernHelper: a kind of draw leads to its
 * table row and lotteryId, and the lotteryId to the server's record. Hero lists are built anew at
 * each call from the pool and rate tables.
 */
import type { hero } from '../../../build/types/messages';
import type { Lottery, PoolHero } from '../../../game/tables/shared';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import type { WindowRef } from '../../framework/view/windows';
import { HeroModel } from '../../hero/HeroModel';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { RewardHelp } from '../../records/RewardHelp';
import { TakeCardInfo } from '../../records/TakeCardInfo';
import { TakeType, TavernConst } from './TavernConst';
import { TavernHelper } from './TavernHelper';
import type { TavernHeroInfo } from './TavernHeroInfo';
import { TavernInfo } from './TavernInfo';

/** New heroes of this rarity present themselves, whoever else does. */
const EPIC = 2;

/** What the player knows of his draws, and the heroes of the last one. */
export class TavernModel extends BaseModel {
  readonly tavernMainInfo = new TavernInfo();
  /** The heroes of the last draw. */
  takeCardList: TakeCardInfo[] = [];
  takeNumType: number = TavernConst.ONCE_TAKE_CARD;
  /** What is drawn, and drawn again. */
  takeType: number = TakeType.ADVANCED;
  /** The next reveal does without its opening. */
  isAgainTakeCard = false;
  /** Those who still present themselves after the others were skipped. */
  showHeroCardAry: TakeCardInfo[] = [];
  /** What heroes brought who were dismissed at once. */
  dismissRewardList: PropItemInfo[] = [];

  // What the server answers

  getTakeCardMainData({ integral = 0, hertNum = 0, lotteryInfo = [] }: Partial<hero.S2c_hero_lottery_base_info>): void {
    // An answer replaces all three fields, and what it lacks becomes 0 or an empty list. This
    // holds for a draw reply too, which comes here from takeCardBack.
    Object.assign(this.tavernMainInfo, { Integral: integral, FriendHertNum: hertNum, LotteryInfo: lotteryInfo });
    this.dispatch('REFRESH_TAVERN_MAIN');
  }

  takeCardBack(reply: Partial<hero.S2c_hero_lottery>): void {
    // A copy, because each card found to be new takes its entry out below; splice would otherwise
    // empty the reply's own list.
    const { heroList = [], newHeroList = [], rinfo = [] } = reply, fresh = [...newHeroList];
    this.dismissRewardList = rinfo.flatMap(RewardHelp.disposeRewardInfo).filter(({ ItemNo }) => ItemNo);
    this.takeCardList = heroList.map((one, i) => {
      const card = this.diposeHeroCard(one, i), at = fresh.indexOf(card.HeroNo);
      if (at < 0) return card;
      fresh.splice(at, 1);
      return Object.assign(card, { IsNewHero: true, IsShowDesc: card.IsShowDesc || card.Rarity === EPIC });
    });
    // Only exactly one hero makes a single draw; any other number, even none, counts as ten.
    this.takeNumType = heroList.length === 1 ? TavernConst.ONCE_TAKE_CARD : TavernConst.TEN_TAKE_CARD;
    // Comes last because it dispatches the refresh, and listeners then find the new cards in
    // place.
    this.getTakeCardMainData(reply);
  }

  diposeHeroCard({ heroNo, rare }: hero.DrawnHero, index: number): TakeCardInfo {
    const card = TakeCardInfo.createCardInfo(heroNo), { ShowHeroDescRarity, ShowHeroDescCon: also } = TavernHelper.LotteryCommonData;
    // Two ways to present himself: Rarity from the threshold on, or one exact pair of Rarity and
    // Rare. With a threshold of 3 and the pair 2 and 2, a hero of Rarity 2 does so at Rare 2 but
    // not at Rare 1.
    const IsShowDesc = card.Rarity >= ShowHeroDescRarity || (card.Rarity === also.Rarity && rare === also.Rare);
    return Object.assign(card, { Rare: rare, Index: index, IsShowDesc });
  }

  getLimitIntegralRewardBack({ lotteryId, integralRewardInfo = [] }: Partial<hero.S2c_hero_limit_lottery_integral_reward>): void {
    const info = this.getLotteryInfo(lotteryId);
    if (info) info.integralRewardInfo = integralRewardInfo;
    this.dispatch('REFRESH_TAVERN_MAIN');
  }

  upAdvExchangeNum({ adv_exchange_cnt, rinfo }: Partial<hero.S2c_hero_advlottery_exchange>): void {
    if (this.advanced) this.advanced.adv_exchange_cnt = adv_exchange_cnt ?? 0;
    Vopen('RewardView', { rewards: RewardHelp.allRewardInfo(rinfo) });
    this.dispatch('REFRESH_TAVERN_MAIN');
  }

  @post
  updateSelectCampUp({ up_card_pool }: Partial<hero.S2c_hero_lottery_up_info>) {
    if (this.advanced) this.advanced.up_card_pool = up_card_pool ?? 0;
  }

  updateCampNotTips({ tips }: Partial<hero.S2c_hero_lottery_popuptips_info>): void {
    if (this.advanced) this.advanced.nerver_tips = tips ?? 0;
  }

  // Kinds of draws

  getTakeCardTypeId(takeType: number): number | null {
    return this.getTypeConfig(takeType)?.lotteryId ?? null;
  }

  getTypeConfig(takeType: number): { cnf: Lottery; lotteryId: number } | undefined {
    // Integer keys are listed in ascending order, so the lowest lotteryId wins where two rows
    // share a Type. The key is a string here and is turned into a number below.
    const found = Object.entries(TavernHelper.LotteryTypeData).find(([, { Type }]) => Type === takeType);
    return found && { cnf: found[1], lotteryId: Number(found[0]) };
  }

  getLotteryInfo(lotteryId?: number | null): hero.LotteryInfo | undefined {
    return this.tavernMainInfo.LotteryInfo?.find((info) => info.lotteryId === lotteryId);
  }

  getIsFreeTakeCard(lotteryId: number): boolean {
    // Both 0 and a missing record read as free, so this is true before the first answer.
    // hasFreeDraw therefore also asks whether the row grants free draws at all.
    return !this.getLotteryInfo(lotteryId)?.free;
  }

  hasFreeDraw(takeType: number): boolean {
    const { cnf, lotteryId } = this.getTypeConfig(takeType) ?? {};
    return !!cnf?.freeNum && this.getIsFreeTakeCard(lotteryId!);
  }

  /** When its free draw comes back, by the server's clock. */
  getFreshTime(lotteryId: number): number {
    return this.getLotteryInfo(lotteryId)?.next_fresh_time ?? 0;
  }

  /**
   * Undefined until an answer has brought this record, so those who write to it check first and
   * otherwise drop the value.
   */
  private get advanced() {
    return this.getLotteryInfo(this.getTakeCardTypeId(TakeType.ADVANCED));
  }

  getMaxRareHero(): TakeCardInfo | undefined {
    // A later card must be strictly higher in Rare to replace the best, so the first of equals
    // stays. An empty draw gives undefined.
    return this.takeCardList.reduce<TakeCardInfo | undefined>((best, card) => (best && best.Rare >= card.Rare ? best : card), undefined);
  }

  /** Is there a place for so many heroes? Where not, the player is led to those whom he can dismiss. */
  isCanGetHero(count: number, toClose?: WindowRef): boolean {
    if (HeroModel.ins().heroBagNum >= count) return true;
    CommonUtils.okAndGoView('HeroPlayBackView', Lang.HERO_BAG_GO_QIANSAN, Lang.HERO_GO_QIANSAN, toClose);
    return false;
  }

  // Who can be drawn

  getShowHero(rateList: number): TavernHeroInfo[] {
    return this.ratesOf(rateList).map(({ HeroNo, HeroRare, Rate }) => infoOf(HeroNo, HeroRare, Rate));
  }

  getCardPoolHero(pool: number, rateList: number): TavernHeroInfo[] {
    const heroes = TavernHelper.CardPoolData[pool] ?? [];
    // Heroes of weight 0 cannot be drawn and are left out. filter and map make a new array, so
    // callers may sort it without disturbing the table.
    return heroes.filter(({ GroupWeight }) => GroupWeight > 0).map((one) => this.getHeroInfo(one, rateList));
  }

  getHeroInfo({ HeroNo, HeroRare }: PoolHero, rateList: number): TavernHeroInfo {
    const rated = this.ratesOf(rateList).find((one) => one.HeroNo === HeroNo && one.HeroRare === HeroRare);
    return infoOf(HeroNo, HeroRare, rated?.Rate ?? '0');
  }

  /** Whom a draw is praised for. */
  getLimitUpHeroList(lotteryId: number): TavernHeroInfo[] {
    const { specialRules, RarityNum = 0 } = TavernHelper.LotteryTypeData[lotteryId] ?? {}, rule = specialRules?.[1];
    if (!rule) return [];
    const pool = this.getCardPoolHero(rule.cardPoolId, RarityNum);
    // A listed hero who is missing from the pool, or has no weight there, falls out, because
    // flatMap drops the empty array. One who stands there at several ranks appears once, at the
    // first.
    return rule.heroList.flatMap((no) => pool.find(({ HeroNo }) => HeroNo === no) ?? []).sort(this.heroSort);
  }

  /**
   * Higher Rarity first, then higher Rare, then lower Camp and lower HeroNo; each difference
   * decides only when those before it are 0. Rarity 4 of camp 3 comes before Rarity 3 of camp 1.
   */
  readonly heroSort = (a: TavernHeroInfo, b: TavernHeroInfo): number =>
    b.Rarity - a.Rarity || b.Rare - a.Rare || a.Camp - b.Camp || a.HeroNo - b.HeroNo;

  private ratesOf(rateList: number) {
    return TavernHelper.CardPoolRaritynumData[rateList] ?? [];
  }
}

function infoOf(HeroNo: number, Rare: number, Rate: string): TavernHeroInfo {
  const { Rarity = 0, Camp = 0 } = Conf.HeroData[HeroNo] ?? {};
  return { HeroNo, Rare, Rarity, Camp, Rate };
}
