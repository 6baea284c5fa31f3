import type { blackgoldweekcard } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { GameSceneModel } from '../../role/GameSceneModel';
import { DayState } from '../sign/DayState';

/** How a card stands: it can be bought, it was, or something else must be bought before. */
export const CardState = { OPEN: 0, BOUGHT: 1, LOCKED: 2 } as const;

export interface WeekCard extends Omit<blackgoldweekcard.S2c_open_ui, 'left_time'> {
  /** By the server's clock: when the offer ends, or the day of a card that was bought. */
  end: number;
}

/** The weekly cards, as far as the server has told of them. */
export class WeeklyCardModel extends BaseModel {
  private readonly cards = new Map<number, WeekCard>();

  setInfo({ left_time, ...card }: blackgoldweekcard.S2c_open_ui): void {
    const known = { ...card, end: GameSceneModel.ins().parseToTimeStamp(left_time) };
    this.cards.set(card.weekcard_no, known);
    this.dispatch('WEEKLY_INFO', known);
  }

  getWeeklyInfo(card: number): WeekCard | undefined {
    return this.cards.get(card);
  }

  /** How its days stand, by their numbers. */
  getDayData(card: number): Readonly<Record<number, number>> {
    return Object.fromEntries((this.cards.get(card)?.days ?? []).map((state, i) => [i + 1, state]));
  }

  /** Was it bought, and does a day wait? */
  override getRedPoint(card: number): boolean {
    const info = this.cards.get(card);
    return info?.is_buy === CardState.BOUGHT && info.days.includes(DayState.READY);
  }
}
