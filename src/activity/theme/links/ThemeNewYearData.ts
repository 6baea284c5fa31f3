/*
 * Holds the latest body for each new-year page and changes it as answers and pushes come in. The
 * constructor ties page answers to methods that replace a stored body whole, while smaller answers
 * patch single rows inside it. Bodies are kept by reference and edited in place, so whoever holds
 * one sees the patches. Red packets span two bodies, the packets to open and the player's own
 * tasks; `hasRedPack` is worked out again from the first of them, or raised directly by a push.
 */
import type { themeactivity } from '../../../../build/types/messages';
import type { Group } from '../../../engine';
import { post } from '../../../framework/event/marks';
import { StageUtils } from '../../../framework/view/StageUtils';
import { viewCode } from '../../../framework/view/ViewCode';
import { RewardModel } from '../../../ui/reward/RewardModel';
import { Vclose, Vmgr } from '../../../framework/view/ViewMgr';
import { ThemeExpeditionData } from './ThemeExpeditionData';

export type SevenGifts = themeactivity.S2c_sevengift_ui;
export type NewYearTasks = themeactivity.S2c_NewYearTask_ui;
export type DayWish = themeactivity.S2c_WriteWish_ui;
export type Pictures = themeactivity.S2c_NewYearPicture_push;
export type PictureGrid = themeactivity.S2c_NewYearPicture_ui;
export type RedPacks = themeactivity.S2c_redpack_ui;
export type RedPackTasks = Partial<themeactivity.S2c_redpack_Task_ui>;
export type OpenedPack = themeactivity.S2c_redpack_get & { isShowTips: boolean };

/** How a packet of one's own stands. */
export const PackState = { OPEN: 0, READY: 1, SENT: 2, OPENED: 3 } as const;

/** A field has been uncovered: its window waits for this before the field opens. */
const UNCOVERED = 12;
const OVER_ALL = 900;

/** What an event knows of the new year: its gifts, tasks, wishes, pictures and red packets. */
export class ThemeNewYearData extends ThemeExpeditionData {
  sevenGiftuiData: SevenGifts | undefined;
  nydTask_ui: NewYearTasks | undefined;
  newYearWishData: DayWish | undefined;
  _nyPictureInfo: Pictures | undefined;
  _nyPictureUi: PictureGrid | undefined;
  /** The field that opens once its reward was seen; 0 for none. */
  nowTaId = 0;
  nydRedPackRobUI: RedPacks | undefined;
  nydRedPackSendUI: RedPackTasks | undefined;
  /** Packets wait that the player can open. */
  hasRedPack = false;

  constructor() {
    super();
    this.takes(this.updateSevenGiftUI, { 144: 1579 });
    this.takes(this.postNewYearTaskUi, { 147: 1597 });
    this.takes(this.updateNewYearWishUI, { 148: 1600 });
    this.takes(this.postNyPictureInfo, { 149: 1659 });
    this.takes(this.postNyRedPackRobUI, { 154: 1661 });
  }

  updateSevenGiftUI(body: SevenGifts): void {
    this.sevenGiftuiData = body;
    this.dispatch('UPDATE_SEVEN_GIFT', body);
  }

  postSignSevenGiftResult(reply: Partial<themeactivity.S2c_sevengift_sign>, code: number): void {
    this.dispatch('SEVEN_GIFT_SIGN', reply, code);
  }

  @post
  postNewYearTaskUi(body: NewYearTasks) {
    return (this.nydTask_ui = body);
  }

  updateNewYearWishUI(body: DayWish): void {
    this.newYearWishData = body;
    this.dispatch('UPDATE_NEWTEARWISH', body);
  }

  // Pictures

  get nyPictureInfo(): Pictures | undefined {
    return this._nyPictureInfo;
  }

  get nyPictureUi(): PictureGrid | undefined {
    return this._nyPictureUi;
  }

  @post
  postNyPictureInfo(body: Pictures) {
    this.fixEnd(body);
    return (this._nyPictureInfo = body);
  }

  @post
  postNyPictureUi(body: PictureGrid) {
    return (this._nyPictureUi = body);
  }

  /**
   * Shows the reward and closes the task window if there is one. Neither the stored grid nor
   * `nowTaId` is changed here.
   */
  postNyPictureGetReward({ rinfo }: Partial<themeactivity.S2c_NewYearPicture_get>): void {
    RewardModel.ins().showRewardInfo(rinfo, UNCOVERED);
    if (Vmgr.getView('NyPictureTaskView')) Vclose('NyPictureTaskView');
  }

  /** The reward was seen. */
  @post
  postPlayGetEff(): number {
    return this.nowTaId;
  }

  // Red packets

  @post
  postNyRedPackRobUI(body: RedPacks) {
    this.hasRedPack = waits(body);
    return (this.nydRedPackRobUI = body);
  }

  @post
  postNyRedPackSendUI(body: RedPackTasks) {
    return (this.nydRedPackSendUI = body);
  }

  @post
  postNyRedPackRob(opened: OpenedPack): OpenedPack {
    const { rid, player_cnt, total_cnt } = opened, { nydRedPackRobUI: waiting, nydRedPackSendUI: own } = this;
    // Must come before `waits` below, which compares these two counts.
    if (waiting) Object.assign(waiting, { player_cnt, total_cnt });
    for (const one of waiting?.rinfo ?? []) if (one.rid === rid) one.is_get = 1;
    // The packet may be one of the player's own. Its task then goes from SENT (2) to OPENED (3);
    // tasks with another `rid` stay as they are.
    for (const one of own?.tinfo ?? []) if (one.rid === rid) one.is_send = PackState.OPENED;
    // Runs after the row is marked, so the packet just opened no longer counts. Without a list the
    // result is false.
    this.hasRedPack = waits(waiting);
    return opened;
  }

  @post
  postNyRedPackSeeInfo(details: themeactivity.RedPackDetails) {
    return details;
  }

  @post
  postNyRedPackSend(sent: themeactivity.S2c_redpack_send) {
    const { taskId, rid } = sent;
    // The row is found by `taskId` and gets its `rid` here. `postNyRedPackRob` later finds the
    // same row by that `rid`.
    for (const one of this.nydRedPackSendUI?.tinfo ?? []) if (one.taskId === taskId) Object.assign(one, { rid, is_send: PackState.SENT });
    return sent;
  }

  @post
  postRedPackPush(): void {
    // Set without looking at the list, and it holds until `waits` is next run on a new list or
    // after a packet is opened.
    this.hasRedPack = true;
  }

  /** Somebody has sent one: fireworks over everything. */
  async showFireworks({ name }: themeactivity.S2c_redpack_effect): Promise<void> {
    // The window's code is loaded on demand. A failed load becomes null, so the effect is skipped
    // and the promise, which the caller does not await, is not rejected by it.
    const Fireworks = (await viewCode.load('NyRedPackYanHuaView2').catch(() => null)) as (new (name: string) => Group) | null;
    if (Fireworks) StageUtils.addOver(new Fireworks(name), OVER_ALL);
  }
}

/**
 * True while `player_cnt` is below `total_cnt` and some packet is neither taken nor empty. With 2
 * of 5 and a row of `is_get` 0 and `left` 3 it is true; with 5 of 5 it is false whatever the rows
 * say. Missing data gives false, since comparing undefined with undefined by `<` is false. As a
 * const below the class it can only be called once the module has been evaluated.
 */
const waits = ({ rinfo = [], player_cnt, total_cnt }: Partial<RedPacks> = {}) =>
  player_cnt! < total_cnt! && rinfo.some(({ is_get, left }) => !is_get && left > 0);
