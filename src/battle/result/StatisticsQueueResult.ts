import { FightCtrl } from '../flow/FightCtrl';
import type { BattleRecord } from '../sim/record/FightRecord';
import { StatisticsView } from './StatisticsView';

type Packed = BattleRecord | Uint8Array;

/** The statistics of several battles that were fought together: a tab for each. Each record is asked for once. */
export class StatisticsQueueResult extends StatisticsView {
  /** By the ids of the battles, or by their numbers where they have none. */
  private readonly kept = new Map<string, Packed>();
  private keys: readonly string[] = [];
  private compressed = false;

  override addUIEvents(): void {
    super.addUIEvents();
    this.addEUIEvent(this.ui.comTab, 'selected', () => this.onTouchChangeArray());
  }

  /** The records in the order of the battles. Where there are ids, only that of `index` has to be there. */
  override open(
    records: readonly (Packed | undefined)[], compressed = false, countDown = false, index = 0, fightIds?: readonly string[],
  ): void {
    super.open();
    const { comTab } = this.ui, keys = fightIds?.filter(Boolean) ?? records.map((_, i) => `${i}`);
    Object.assign(this, { countDown, compressed });
    if (keys.join() !== this.keys.join()) {
      this.kept.clear();
      this.keys = keys;
      this.showTabs(keys.length);
      comTab.selectedIndex = index;
    }
    records.forEach((record, i) => {
      const key = keys[i];
      if (record && key !== undefined && !this.kept.has(key)) this.kept.set(key, record);
    });
    // The player may have gone on to another tab.
    if (comTab.selectedIndex === index) this.showKept();
  }

  protected onTouchChangeArray(): void {
    if (!this.showKept()) FightCtrl.ins().sendQueueRecord(this.keys, this.ui.comTab.selectedIndex, this.countDown);
  }

  private showKept(): boolean {
    const record = this.kept.get(this.keys[this.ui.comTab.selectedIndex]!);
    if (record) void this.show(record, this.compressed);
    return !!record;
  }
}
