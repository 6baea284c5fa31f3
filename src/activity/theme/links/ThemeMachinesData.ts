/*
 * Keeps the last told state of each machine, and lets later answers change parts of it. The
 * constructor ties view messages to the methods that store them; answers to questions come from
 * ThemeMachinesAsker. What a draw brings is stored apart from the view body, before the views are
 * told. Some methods tell the views by a named dispatch, the others are marked with post. An
 * answer that changes a view body does nothing to it while none has been told.
 */
import type { capsule_toys, themeactivity } from '../../../../build/types/messages';
import { post } from '../../../framework/event/marks';
import type { RewardEntry } from '../../../records/RewardHelp';
import { RewardModel } from '../../../ui/reward/RewardModel';
import { ThemeDrawsData } from './ThemeDrawsData';

export type Capsules = capsule_toys.S2c_ActReward;
export type CapsuleDraws = Partial<capsule_toys.S2c_GetReward>;
export type StarCards = themeactivity.S2c_ninegrids_ui;
export type ElfDraws = themeactivity.S2c_ElfFightDraw_MianUi;
export type BlessStar = themeactivity.S2c_FuXing_MainUi;

/** One of nine cards. */
export interface StarCard {
  /**
   * The place on the board, the same number as the key in starLotteryCardInfoObj.
   */
  CardNo: number;
  /**
   * The server's card_no, by which starLotteryHeroDis gives the hero; 0 while the card is closed.
   */
  GroupNo: number;
  /** 0 while it is closed. */
  HeroNo: number;
  /**
   * True only if the latest news opened this very card; the next update works it out anew.
   */
  IsShowTurnAction: boolean;
}

/** What has happened to the cards. */
export const CardNews = { RESET: 0, ONE: 1, ALL: 2, TOLD: 3 } as const;

/**
 * The length at which each of the two lists of notices is cut.
 */
const NOTICES = 200;

/** What an event knows of capsule machine, wishes, wheels and boards. */
export class ThemeMachinesData extends ThemeDrawsData {
  capsToyUiInfo: Capsules | undefined;
  /** What the last draw has brought, until the player has seen it. */
  capsuleRewards: RewardEntry[] = [];
  capsLogInfo: Partial<capsule_toys.S2c_RewardRecord> = {};
  starLotteryViewInfo: StarCards | undefined;
  /** By their places. */
  readonly starLotteryCardInfoObj: Record<number, StarCard> = {};
  /** By card group, of all events. */
  readonly starLotteryHeroDis: Record<number, number> = {};
  starLotteryRewardInfo: Partial<themeactivity.S2c_ninegrids_cardreward> = {};
  luckDishData: themeactivity.S2c_luckywheel | undefined;
  luckDishLogData: Partial<themeactivity.S2c_luckywheel_log> = {};
  /** The same of the wheels. */
  luckDishRewards: RewardEntry[] = [];
  elfFightUI: ElfDraws | undefined;
  /**
   * The `no` of the first entry in drawCost, not an amount; 0 when there is no cost.
   */
  elfFightCoin = 0;
  /** The same of the spirits. */
  elfFightRewards: RewardEntry[] = [];
  elfFightNotice = { selfNotices: [] as string[], serverNotices: [] as string[] };
  blessStarUiInfo: BlessStar | undefined;
  blessStarLogInfo: Partial<themeactivity.S2c_FuXing_Record> = {};
  /** The same of the star. */
  blessStarRewards: RewardEntry[] = [];

  constructor() {
    super();
    // Wrapped, since the method also needs to know what kind of news it is; a body told this way
    // turns no card.
    this.takes((body) => this.updateStarLotteryView(body, CardNews.TOLD), { 108: 900 });
    this.takes(this.onLuckDish, { 125: 1220 });
    this.takes(this.postCapsuleToyUi, { 130: 1422 });
    this.takes(this.postElfFightUI, { 165: 2139 });
    this.takes(this.postBlessStarUi, { 206: 2701 });
  }

  // The capsule machine

  @post
  postCapsuleToyUi(body: Capsules): void {
    this.capsToyUiInfo = body;
  }

  postDoCapsuleBack(drawn: CapsuleDraws): void {
    // Each draw has a list of rewards, and these become one: draws with 2 and 3 rewards give 5
    // entries. They are stored before postPlayCapEff runs.
    this.capsuleRewards = (drawn.reward_draw ?? []).flatMap(({ reward = [] }) => reward);
    this.postPlayCapEff(drawn);
  }

  @post
  postPlayCapEff(drawn: CapsuleDraws) {
    return drawn;
  }

  @post
  getCapsuleTaskback({ no }: capsule_toys.S2c_TaskReward): void {
    // The answer names only the row, so its rewards are looked up in the last view body. Nothing
    // is shown if the row is not there.
    const row = this.capsToyUiInfo?.reward_info?.find((one) => one.no === no);
    if (row) RewardModel.ins().showRewardInfo(row.reward_dis);
  }

  @post
  postCapsuleLogback(log: Partial<capsule_toys.S2c_RewardRecord>): void {
    this.capsLogInfo = log;
  }

  @post
  capsuleGetRankInfo(ranks: Partial<capsule_toys.S2c_GetRankInfo>) {
    return ranks;
  }

  @post
  capsuleGetRankXls(places: Partial<capsule_toys.S2c_GetRankXls>) {
    return places;
  }

  // The blessing star

  @post
  postBlessStarUi(body: BlessStar): void {
    this.blessStarUiInfo = body;
  }

  @post
  postBlessStarLottery({ rinfo = [] }: Partial<themeactivity.S2c_FuXing_Draw>): void {
    this.blessStarRewards = rinfo;
  }

  @post
  postBlessStarLog(log: Partial<themeactivity.S2c_FuXing_Record>): void {
    this.blessStarLogInfo = log;
  }

  // Nine cards

  /** What was opened turns over where it lies. */
  updateStarLotteryView(body: StarCards, news: number, opened = 0): void {
    const { cardinfo = [], cinfo = [] } = body, { starLotteryCardInfoObj: cards, starLotteryHeroDis: heroes } = this;
    this.starLotteryViewInfo = body;
    // Heroes must be entered before the loop over cinfo, which looks them up by card_no.
    for (const { card_no, hero_no } of cardinfo) heroes[card_no] = hero_no;
    for (const { grid, card_no } of cinfo) {
      // Reads the old card, so it must come before cards[grid] is replaced. With ALL, a place
      // whose HeroNo was 0 turns, and one that showed a hero stays still; with ONE, only the
      // opened place turns.
      const turns = news === CardNews.ALL ? !cards[grid]?.HeroNo : news === CardNews.ONE && grid === opened;
      const HeroNo = card_no ? (heroes[card_no] ?? 0) : 0;
      // A card without a group never turns. With card_no 7 and heroes[7] = 40, the place gets
      // GroupNo 7 and HeroNo 40; with card_no 0 it gets HeroNo 0.
      cards[grid] = { CardNo: grid, GroupNo: card_no, HeroNo, IsShowTurnAction: turns && card_no > 0 };
    }
    if (news === CardNews.TOLD) this.dispatch('STARTLOTTERY_UPDATE_VIEW');
    else if (news === CardNews.RESET) this.dispatch('STARTLOTTERY_RESET_CARD');
    else this.dispatch('STARTLOTTERY_OPEN_CARD', news);
  }

  upStarLotteryCoin({ now_coin }: themeactivity.S2c_ninegrids_coinchange): void {
    // Coins that are pushed before the first view are dropped; the view body brings its own count.
    if (!this.starLotteryViewInfo) return;
    this.starLotteryViewInfo.ninegrids_coin = now_coin;
    this.dispatch('STARTLOTTERY_UPDATE_COIN');
  }

  getStarLotteryReward(reward: Partial<themeactivity.S2c_ninegrids_cardreward>): void {
    this.starLotteryRewardInfo = reward;
    if (this.starLotteryViewInfo) this.starLotteryViewInfo.is_taken = true;
    this.dispatch('STARTLOTTERY_GET_REWARD');
  }

  /** How many cards show a hero. */
  getIsShowCardNum(): number {
    return Object.values(this.starLotteryCardInfoObj).filter(({ HeroNo }) => HeroNo).length;
  }

  // The wheel in the wheel

  private onLuckDish(body: themeactivity.S2c_luckywheel) {
    this.luckDishData = body;
    this.dispatch('UPDATE_LUCKDISH_VIEW');
  }

  updateLuckDishLog(log: Partial<themeactivity.S2c_luckywheel_log>): void {
    this.luckDishLogData = log;
    this.dispatch('UPDATE_LUCKDISH_LOG_VIEW');
  }

  /** Slots count from 1 in the answer, and from 0 on the wheels. */
  onLotteryLuckDish({ inSlot, outSlot, draws, rinfo = [] }: themeactivity.S2c_luckywheel_draw): void {
    if (this.luckDishData) this.luckDishData.draws = draws;
    this.luckDishRewards = rinfo;
    // The first slot, 1 in the answer, goes out as 0. Rewards and draws are already stored by
    // then.
    this.dispatch('LUCKDISH_LOTTERY', inSlot - 1, outSlot - 1);
  }

  // The spirit at heart

  @post
  postElfFightUI(body: ElfDraws): void {
    this.elfFightUI = body;
    this.elfFightCoin = body.drawCost?.[0]?.no ?? 0;
  }

  @post
  postElfFightDraw(drawn: themeactivity.S2s_ElfFightDraw_Draw) {
    const { drawCount, luckyValue, rinfo = [] } = drawn;
    this.elfFightRewards = rinfo;
    // Changes the stored body in place, so whoever holds it sees the new count and luck too.
    if (this.elfFightUI) Object.assign(this.elfFightUI, { drawCount, luckyValue });
    return drawn;
  }

  @post
  postElfFightChangeElf({ elf_no }: themeactivity.S2c_ElfFightDraw_ChangeElf) {
    // Gives back the changed view body, or undefined when none has been told yet.
    return this.elfFightUI && Object.assign(this.elfFightUI, { elf_no });
  }

  @post
  postElfFightGoal({ goals = [] }: Partial<themeactivity.S2c_ElfFightDraw_Goal>) {
    return this.elfFightUI && Object.assign(this.elfFightUI, { goals });
  }

  /** The last ones stay. Those of others are told again with each question. */
  @post
  postElfFightNotices({ selfNotices = [], serverNotices = [] }: Partial<themeactivity.S2c_ElfFightDraw_Notices>) {
    const { elfFightNotice: known } = this;
    // Only the last 200 of each list stay: 198 known and 5 new make 203, and the oldest 3 go. The
    // Set drops server notices with the same text and leaves the first where it stood, while the
    // player's own may repeat. The lists are built anew, so one handed out earlier does not
    // change.
    this.elfFightNotice = {
      selfNotices: [...known.selfNotices, ...selfNotices].slice(-NOTICES),
      serverNotices: [...new Set([...known.serverNotices, ...serverNotices])].slice(-NOTICES),
    };
    return this.elfFightNotice;
  }
}
