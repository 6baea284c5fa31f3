import type { Parts } from '../../../engine';
import { BaseWin } from '../../../framework/view/BaseWin';
import { across, onPaper } from '../../../ui/kit/look';
import { SpiritHelper } from '../SpiritHelper';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 660, height: 880, title: '概率详情', parts: {
      labRules: { is: 'Label', ...onPaper.note, ...across, top: 80, lineGap: 8 },
      labSums: { is: 'Label', ...onPaper.strong, ...across, top: 206, lineGap: 8 },
      scroll: {
        is: 'ListBox', ...across, top: 290, bottom: 34, parts: {
          list: { is: 'List', rowClass: 'LotteryRateRow', grid: { columns: 4, gap: 10, gapY: 16, pad: { left: 6, top: 12, bottom: 12 } } },
        },
      },
    },
  },
} satisfies Parts;

type Sum = ReturnType<typeof SpiritHelper.mergeArr>[number];

/** What the lottery can give, and how likely that is. */
export class LotteryRateView extends BaseWin<typeof skin> {
  static override skin = skin;
  static override readonly keepUnderVisible = true;

  override open(): void {
    super.open();
    const { labRules, labSums, list } = this.ui, rates = SpiritHelper.getRateArr();
    const sums = rates.reduce<Sum[]>((all, row) => SpiritHelper.mergeArr(row.ItemNo, row, all), []).sort((a, b) => b.type - a.type);
    const words = sums.map(({ type, Rate }) => `${SpiritHelper.getLabelText(type)} ${Math.round(Rate * 100) / 100}%`);
    labRules.text = SpiritHelper.getRateArr2().join('\n');
    labSums.text = [words.slice(0, 2), words.slice(2)].map((line) => line.join('　　')).join('\n');
    list.rows.replaceAll(rates);
  }
}
