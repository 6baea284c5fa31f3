/*
 * Fills a titled window with a scrolling list, one row for each entry of Conf.SearchStarPool, once
 * its interface is built.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { BaseWin } from '../../../framework/view/BaseWin';
import { across } from '../../../ui/kit/look';
import type { PoolReward } from './StarDomainRewardItem';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 680, height: 1080, title: '奖励预览', parts: {
      scroll: { is: 'ListBox', ...across, top: 84, bottom: 30, parts: { list: { is: 'List', rowClass: 'StarDomainRewardItem', column: { gap: 8 } } } },
    },
  },
} satisfies Parts;

/** What all parts of the star domain hold, the poorest first. */
export class StarPriviewReward extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    // Object.entries hands the pool numbers back as text, hence Number. Keys that are whole
    // numbers come in ascending order, so the rows run from the lowest pool up, however the table
    // was written.
    const rows = Object.entries(Conf.SearchStarPool).map(([pool, { RewardNo }]): PoolReward => ({ pool: Number(pool), RewardNo }));
    this.ui.list.rows.replaceAll(rows);
  }
}
