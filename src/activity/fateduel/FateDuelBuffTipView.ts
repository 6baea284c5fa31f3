import { Conf } from '../../framework/config/Conf';
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import type { BuffLevel } from './FateDuelBuffTipRow';
import { FateDuelHelper } from './FateDuelHelper';

const skin = listWindow('', 692, 'FateDuelBuffTipRow');

/** The blessing of a duel of fate: what its levels do, and from how many points on. */
export class FateDuelBuffTipView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(buffLv: number, blessing: number): void {
    super.open();
    this.setTitle(Conf.FateDuelBuffCnf[blessing]?.Name ?? '');
    const rows = FateDuelHelper.levelsOf(blessing).map((one, i): BuffLevel => ({ ...one, level: i + 1, isNow: i + 1 === buffLv }));
    this.ui.list.rows.replaceAll(rows);
  }
}
