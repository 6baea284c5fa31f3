/*
 * Lists the rates of one kind of treasure hunt, two to a row. `open` builds the pairs from the
 * config, and the list draws them.
 */
import { EuiUtils } from '../../framework/util/EuiUtils';
import { PropItemInfo } from '../../records/PropItemInfo';
import { ActTreasuresHuntHelp } from './ActTreasuresHuntHelp';
import type { RatePair } from './LotteryRateItem';
import { LotteryRateWin } from './LotteryRateWin';

/** What a treasure hunt can bring. */
export class ActTHuntLotteryRateWin extends LotteryRateWin {
  override open(kind = 1): void {
    super.open();
    const rows = Object.values(ActTreasuresHuntHelp.getRateDescConfsMap(kind)), pairs: RatePair[] = [];
    // Five rates give three pairs, the last with one item, since `slice` stops at the end.
    for (let i = 0; i < rows.length; i += 2) {
      const two = rows.slice(i, i + 2);
      const items = two.map((row) => {
        const PropItem = ActTreasuresHuntHelp.getTreasure(row);
        return { title: PropItem ? PropItemInfo.getPropData(PropItem).name : '', rateDesc: row.RateDesc, PropItem };
      });
      // The length before the push serves as index, so pairs count from 0.
      pairs.push({ index: pairs.length, items, bigreward: two.map(({ GrandPrix }) => GrandPrix) });
    }
    EuiUtils.setListDelay(this.ui.listRate, pairs, true);
  }
}
