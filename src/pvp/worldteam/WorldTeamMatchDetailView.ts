/*
 * Pairs the two sides of a coming match and lists one round for each player on the right, numbered
 * from 1.
 */
import type { teambattlearena } from '../../../build/types/messages';
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import { TeamArenaHelp } from '../team/TeamArenaHelp';
import type { Meeting } from './WorldTeamMatchDetailRow';

const skin = listWindow('双方阵容', 1100, 'WorldTeamMatchDetailRow');

/** Who will meet whom in a match, before it begins. */
export class WorldTeamMatchDetailView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open({ left = [], right = [] }: Partial<teambattlearena.S2c_match>): void {
    super.open();
    // Who has no friend beside him fights again.
    const rows = right.map((other, i): Meeting => {
      // The remainder starts the left side over: 2 against 3 gives the indexes 0, 1, 0. Math.max
      // avoids a remainder by 0, so an empty left side yields undefined.
      const own = left[i % Math.max(1, left.length)];
      return { round: i + 1, left: own && TeamArenaHelp.lineupOf(own), right: TeamArenaHelp.lineupOf(other) };
    });
    this.ui.list.rows.replaceAll(rows);
  }
}
