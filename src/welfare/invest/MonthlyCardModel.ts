/*
 * Keeps the player's monthly cards by id and works out from their end times which of them run and
 * which have a reward waiting. Updates from the controller are merged in and announced by
 * EVENT_UPDATE_INFO. That event, like a leap of the clock, runs watchEnds, which posts the red
 * points and sets a timer for the next card to end.
 */
import type { sent } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { postRedPoint } from '../../framework/event/marks';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { GameSceneModel } from '../../role/GameSceneModel';

export type CardInfo = sent.monthly_card.Card;

/** The monthly cards of the player. */
export class MonthlyCardModel extends BaseModel {
  uiInfosMap: Record<number, CardInfo> = {};

  override onInitAssociatedRP(): void {
    this.associated(this.watchEnds, ...this.on('EVENT_UPDATE_INFO'), ...GameSceneModel.ins().on('CLOCK_LEAPT'));
  }

  /** A card that ends takes its red point along. */
  private watchEnds() {
    this.postRewardRP();
    // Cards with no time left are dropped. A 0 among them would become the minimum, and the timer
    // would be set without any delay.
    const left = Object.values(this.uiInfosMap).map((card) => this.getLeftTimeMs(card)).filter(Boolean);
    // Just the nearest end is timed. When it comes, this method runs again and times the next one.
    if (left.length) TimerMgr.ins().delayTimer(Math.min(...left), this.watchEnds, this);
  }

  updateInfo({ card_info = [] }: { card_info?: readonly CardInfo[] }): void {
    // Cards are merged by id, so one that the message leaves out keeps its record. A message
    // without a list changes nothing but still dispatches.
    for (const card of card_info) this.uiInfosMap[card.id] = card;
    this.dispatch('EVENT_UPDATE_INFO');
  }

  updateCardInfo(card: CardInfo): void {
    this.updateInfo({ card_info: [card] });
  }

  getCardInfo(kind: number): CardInfo | undefined {
    return this.uiInfosMap[kind];
  }

  /** Does that card run? */
  isActivateMonthCradType(kind: number): boolean {
    return this.getCradLeftTimeMs(kind) > 0;
  }

  isActivateMonthCrad(): boolean {
    return this.isActivateMonthCradType(1) || this.isActivateMonthCradType(2);
  }

  /** Has the player ever paid towards it? */
  hasBuyedCradType(kind: number): boolean {
    return !!this.uiInfosMap[kind];
  }

  hasBuyedAnyCrad(): boolean {
    return this.hasBuyedCradType(1) || this.hasBuyedCradType(2);
  }

  getLeftTimeMs(card?: CardInfo): number {
    // The time left is multiplied by 1000, since the timer wants milliseconds. No card gives 0,
    // which counts as not running.
    return card ? 1000 * GameSceneModel.ins().getLeftTime(card.end_time) : 0;
  }

  getCradLeftTimeMs(kind: number): number {
    return this.getLeftTimeMs(this.getCardInfo(kind));
  }

  getCardIconSource(_kind: number): string {
    return 'yk_anbtbg_06_png';
  }

  /** By card: does the reward of today wait? */
  @postRedPoint(1)
  postRewardRP() {
    // A card that runs and has no day_reward gives true under its id. Once it ends it gives false,
    // even if its last reward was not taken.
    return Object.fromEntries(Object.values(this.uiInfosMap).map((card) => [card.id, this.getLeftTimeMs(card) > 0 && !card.day_reward]));
  }
}
