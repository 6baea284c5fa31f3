/*
 * Shows one finished match in a window: both names, the score, and a row for each entry of
 * fid_result. The match given to open is the only input, and its r_ side goes to the left in the
 * name, the score and the line-ups alike, so these have to change together. Each entry becomes a
 * Game, which AppointFightVSItem then draws.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, onPaper } from '../../ui/kit/look';
import type { Match } from './AppointFightModel';
import type { Game } from './AppointFightVSItem';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 700, height: 1112, parts: {
      labLeft: { is: 'Label', ...onPaper.strong, left: 34, top: 92 },
      labRight: { is: 'Label', ...onPaper.strong, right: 34, top: 92 },
      labScore: { is: 'Label', ...onPaper.title, size: 44, midX: 0, top: 78 },
      scroll: {
        is: 'ListBox', ...across, left: 18, right: 18, top: 146, bottom: 26, parts: {
          list: { is: 'List', rowClass: 'AppointFightVSItem', column: { gap: 12 } },
        },
      },
    },
  },
} satisfies Parts;

/** A match with each of its games. */
export class AppointFightResultRecord extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'appoint_title9_png';

  override open({ r_role, t_role, r_team_info, l_team_info, OtherHall }: Match): void {
    const { labLeft, labRight, labScore, list } = this.ui, { r_win_cnt, l_win_cnt, fid_result } = OtherHall;
    super.open();
    labLeft.text = r_role.name;
    labRight.text = t_role.name;
    labScore.text = `${r_win_cnt} . ${l_win_cnt}`;
    list.rows.replaceAll(fid_result.map(({ fid, win_uid }): Game => {
      // The match carries one pair of line-ups, so they repeat in each row and only fid and result
      // differ. A win_uid equal to r_role.uid gives 1, the left side; any other value gives 2.
      return { left: r_team_info, right: l_team_info, fid, result: win_uid === r_role.uid ? 1 : 2 };
    }));
  }
}
