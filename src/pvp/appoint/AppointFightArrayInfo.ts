/*
 * Sets the two players of a match side by side, each with head, name, score and line-up.
 * Everything comes from the match handed to `open`; the window asks for nothing and observes
 * nothing, so it does not follow later changes.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { showPlayer } from '../../ui/head/showPlayer';
import { onPaper } from '../../ui/kit/look';
import type { Match } from './AppointFightModel';

/**
 * Both sides share this; each adds only `left` or `right`, which makes them mirror each other.
 */
const name = { is: 'Label', ...onPaper.strong, top: 96 } as const;
const power = { is: 'Label', ...onPaper.note, size: 20, top: 132 } as const;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 700, height: 512, parts: {
      comHead: { is: 'BaseHeadView', left: 34, top: 80 },
      labName: { ...name, left: 136 },
      labPower: { ...power, left: 136 },
      comHead2: { is: 'BaseHeadView', right: 34, top: 80 },
      labName2: { ...name, right: 136 },
      labPower2: { ...power, right: 136 },
      teams: { is: 'AppointFightVSTipsItem', left: 18, right: 18, top: 196 },
    },
  },
} satisfies Parts;

/** The line-ups of a match. */
export class AppointFightArrayInfo extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'appoint_title3_png';

  /**
   * The letters in the message do not name the sides of the window: r_role stands on the left,
   * t_role on the right with l_team_info.
   */
  override open({ r_role, t_role, r_team_info: left, l_team_info: right }: Match): void {
    const { comHead, labName, labPower, comHead2, labName2, labPower2, teams } = this.ui;
    super.open();
    showPlayer({ comHead }, r_role);
    // showPlayer takes the head under the key comHead, so the second one is passed under that
    // name.
    showPlayer({ comHead: comHead2 }, t_role);
    labName.text = r_role.name;
    labName2.text = t_role.name;
    labPower.text = `${Lang.SCORE}${r_role.all_score ?? 0}`;
    labPower2.text = `${Lang.SCORE}${t_role.all_score ?? 0}`;
    teams.data = { left, right };
  }
}
