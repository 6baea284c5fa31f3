import type { themeactivity } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import type { RewardEntry } from '../../records/RewardHelp';
import { RewardModel } from '../../ui/reward/RewardModel';

export type BagInfo = themeactivity.S2c_luckybag_ui;
export type OpenedBag = themeactivity.OpenedBag;
export type PoolPrize = themeactivity.PoolPrize;
type Pool = Partial<themeactivity.S2c_luckybag_iteminfo>;
type HeartInfo = themeactivity.S2c_luckybag_heartinfo;
type HeartItem = themeactivity.S2c_luckybag_heartitem;

/** A grand prize that can be chosen, with its place from 1 on. */
export interface Candidate extends themeactivity.GrandPrize {
  readonly index: number;
}

/** A board of closed bags: what was opened, and the grand prize that it is played for. */
export abstract class LuckyBagModel extends BaseModel {
  /** What opens a bag, as things without a number are called. */
  abstract readonly currency: 'luckybagcard' | 'treasurekey';
  readonly MaxCell = 25;
  /** A bag is being opened. */
  isOpenLucky = false;
  luckyBagInfo: BagInfo | undefined;
  /** What the last bag held. */
  luckyBagReward: RewardEntry | undefined;
  luckyBagOpenInfo: HeartInfo | undefined;
  luckyBagHeartInfo: readonly Candidate[] = [];
  luckyBagHelpInfo: Pool | undefined;

  static parseHeartInfos(hinfo: readonly themeactivity.GrandPrize[] = []): Candidate[] {
    return hinfo.map((prize, i) => ({ ...prize, index: i + 1 }));
  }

  static assignSelectItem(info: BagInfo, { heart_itemno, heart_vitemno, heartcount, heart_bagno }: HeartItem): void {
    Object.assign(info, { heart_itemno, heart_vitemno, heartcount, heart_bagno });
  }

  /** How many cards, or keys, the player has. */
  get held(): number {
    return this.luckyBagInfo?.[this.currency] ?? 0;
  }

  /** Is the grand prize chosen? */
  get hasHeart(): boolean {
    const { heart_itemno, heart_vitemno } = this.luckyBagInfo ?? {};
    return !!(heart_itemno || heart_vitemno);
  }

  /** The window that shows the board takes no touches while a bag opens. */
  abstract setTouch(on: boolean): void;

  onLuckyBagUpdate(info: BagInfo): void {
    const last = this.luckyBagInfo;
    this.luckyBagInfo = info;
    this.dispatch('UPGRADE_LUCKYBAG_VIEW', !!last && last.bag_no !== info.bag_no && !this.hasHeart);
  }

  onOpenLuckyBagCell(opened: themeactivity.S2c_luckybag_open): void {
    const { grid, rinfo, is_heartget } = opened, { luckyBagInfo: info } = this;
    this.luckyBagReward = rinfo;
    if (!info) return;
    const others = (info.ginfo ?? []).filter((one) => one.grid !== grid), isWon = !!is_heartget && is_heartget !== info.is_heartget;
    Object.assign(info, { [this.currency]: opened[this.currency] ?? 0, ginfo: [...others, { grid, rinfo }], is_heartget });
    this.dispatch('OPEN_LUCKYBAG_UPDATE', opened, isWon);
  }

  luckyBagShowReward(): void {
    if (this.luckyBagReward) RewardModel.ins().showRewardInfo([this.luckyBagReward]);
  }

  onBuyLuckyBagProp(bought: themeactivity.S2c_luckybag_buy): void {
    const { currency, held } = this, count = (bought[currency] ?? 0) - held;
    if (this.luckyBagInfo) Object.assign(this.luckyBagInfo, bought);
    RewardModel.ins().showRewardInfo([{ tagtype: currency, count }]);
    this.dispatch('LUCKYBAG_BUYPROP_UPDATE');
  }

  onOpenWishLuckyBag(info: HeartInfo): void {
    this.luckyBagOpenInfo = info;
    this.luckyBagHeartInfo = LuckyBagModel.parseHeartInfos(info.hinfo);
    this.dispatch('LUCKYBAG_SELECTITEM_UPDATE');
  }

  onLuckyBagSelectItem(chosen: HeartItem): void {
    if (this.luckyBagInfo) LuckyBagModel.assignSelectItem(this.luckyBagInfo, chosen);
    this.dispatch('LUCKYBAG_SELECWISH_ITEM');
  }

  onLuckyBagHelpInfo(info: Pool): void {
    this.luckyBagHelpInfo = info;
    this.dispatch('LUCKYBAG_HELP_UPDATE');
  }

  getLuckyBagInfo(): BagInfo | undefined {
    return this.luckyBagInfo;
  }

  /** The opened bag of that cell. */
  getLuckyBagItem(grid: number): OpenedBag | undefined {
    return this.luckyBagInfo?.ginfo?.find((one) => one.grid === grid);
  }

  getLuckyBagSelectInfo(): HeartInfo | undefined {
    return this.luckyBagOpenInfo;
  }

  getLuckyBagHeartInfo(): readonly Candidate[] {
    return this.luckyBagHeartInfo;
  }

  getLuckyBagHelpInfo(): Pool | undefined {
    return this.luckyBagHelpInfo;
  }
}
