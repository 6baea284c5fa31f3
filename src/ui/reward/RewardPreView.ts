import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../kit/look';
import type { RateRow } from './RewardPreItem';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 960, parts: {
      scroll: { is: 'ListBox', ...across, top: 84, bottom: 34, parts: { listRate: { is: 'List', rowClass: 'RewardPreItem' } } },
    },
  },
} satisfies Parts;

/** Says what a random reward can give, and how likely that is. */
export class RewardPreView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(rewPreId: number): void {
    super.open();
    const items = Object.keys(Conf.RewardPreview[rewPreId] ?? {}).map((id) => ({ rewPreId, id: Number(id) }));
    const rows: RateRow[] = [];
    for (let i = 0; i < items.length; i += 2) rows.push({ index: rows.length, items: items.slice(i, i + 2) });
    const { groupBg, listRate } = this.ui;
    groupBg.setTitle(Lang.RATE_SHOW);
    listRate.rows.replaceAll(rows);
  }
}
