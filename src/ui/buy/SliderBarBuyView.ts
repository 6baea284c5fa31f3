import type { BuyRecord } from './BuyRecord';
import { CmnBuyView } from './CmnBuyView';

/** Sells several at once where each one has a price of its own. Modes say what so many cost from here on (`getNeed`). */
export class SliderBarBuyView extends CmnBuyView {
  /** Which purchase of the day comes next, counted from 1. */
  protected startTimes = 1;
  protected unitPrice = 0;

  protected getNeed(count: number): number {
    return count * this.unitPrice;
  }

  /** `time` says how many were bought before, and `limit` how many there still are. */
  override open(record?: BuyRecord, hear?: (count: number) => void, owner?: object): void {
    const { time = 0, limit = 0, costNum = 0 } = record ?? {};
    Object.assign(this, { startTimes: time + 1, unitPrice: costNum });
    const needs = Array.from({ length: limit + 1 }, (_, count) => this.getNeed(count));
    const priceArr = needs.slice(1).map((need, i) => need - needs[i]!);
    super.open(record && { ...record, time: 0, priceArr }, hear, owner);
  }
}
