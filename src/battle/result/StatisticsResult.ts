/*
 * Opens the window at once and lets the record follow, since a packed one takes time to unpack.
 */
import type { BattleRecord } from '../sim/record/FightRecord';
import { StatisticsView } from './StatisticsView';

/** The statistics of one battle. */
export class StatisticsResult extends StatisticsView {
  override open(record: BattleRecord | Uint8Array, compressed = false, countDown = false): void {
    super.open();
    this.countDown = countDown;
    void this.show(record, compressed);
  }
}
