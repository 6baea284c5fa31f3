/*
 * Fills a popup with the levels of one blessing and marks the one that applies now. The caller
 * hands open the current level and the key of the blessing; the title comes from the config table,
 * the rows from FateDuelHelper.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import type { BuffLevel } from './FateDuelBuffTipRow';
import { FateDuelHelper } from './FateDuelHelper';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 692, parts: {
      scroll: { is: 'ListBox', ...across, top: 88, bottom: 30, parts: {
        list: { is: 'List', rowClass: 'FateDuelBuffTipRow', column: { gap: 12 } },
      } },
    },
  },
} satisfies Parts;

/** The blessing of a duel of fate: what its levels do, and from how many points on. */
export class FateDuelBuffTipView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(buffLv: number, blessing: number): void {
    super.open();
    this.setTitle(Conf.FateDuelBuffCnf[blessing]?.Name ?? '');
    // Levels count from 1, the index from 0: with buffLv 2 the row at index 1 is marked. A buffLv
    // of 0 marks none.
    const rows = FateDuelHelper.levelsOf(blessing).map((one, i): BuffLevel => ({ ...one, level: i + 1, isNow: i + 1 === buffLv }));
    this.ui.list.rows.replaceAll(rows);
  }
}
