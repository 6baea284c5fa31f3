/*
 * Shows a summary and a list of text rows, and finds for a tapped row the battle it belongs to.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { across, onPaper } from '../../ui/kit/look';
import type { BattleRecord } from '../sim/record/FightRecord';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 900, title: '压力测试', parts: {
      labSummary: { is: 'Label', ...onPaper.strong, ...across, top: 92 },
      scroll: { is: 'ListBox', ...across, top: 180, bottom: 40, parts: {
        list: { is: 'List', rowClass: 'TextRow', column: { gap: 8 } },
      } },
    },
  },
} satisfies Parts;

/** How the battles of a trial went. A tap on a battle shows who did what in it. */
export class FightSkipResult extends BaseWin<typeof skin> {
  static override skin: object = skin;

  override open(
    summary: string, lines: readonly string[], reports: readonly BattleRecord[], _results: readonly number[],
  ): void {
    super.open();
    // The first line is a heading, and the others are shared evenly among the battles: 7 lines for
    // 3 reports make 2 rows each.
    const { labSummary, list } = this.ui, perBattle = (lines.length - 1) / reports.length;
    labSummary.text = summary;
    list.rows.replaceAll([...lines]);
    this.addTouchList(list, () => {
      // With 2 rows each, row 3 gives floor((3 - 1) / 2) = 1, the second report. The heading gives
      // -1, where there is none, so nothing opens.
      const report = reports[Math.floor((list.selectedIndex - 1) / perBattle)];
      if (report) Vopen('StatisticsResult', report);
    });
  }
}
