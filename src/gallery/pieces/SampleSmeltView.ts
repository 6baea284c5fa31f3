/*
 * Feeds the smelting window with rings made on the spot, and answers a smelting with a toast and a
 * refresh.
 */
import { SmeltWin } from '../../bag/smelt/SmeltWin';
import { BagHelp } from '../../bag/BagHelp';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { Toast } from '../../ui/toast/Toast';

const RINGS = [90001, 90002, 90003, 90004, 90011, 90012, 90101, 90102, 90201];

/** Melts made-up rings down, of which two have levels. */
export class SampleSmeltView extends SmeltWin {
  protected override pieces(): BagItemInfo[] {
    // Ids count from 1; the first two rings have Streng 3, the others 0.
    return RINGS.map((ItemNo, i) => BagHelp.bagInfo({ Id: i + 1, ItemNo, Amount: 1, Streng: i < 2 ? 3 : 0 }));
  }

  protected override send(ids: number[]): void {
    Toast.popTip(`熔炼了${ids.length}件`);
    this.refresh();
  }
}
