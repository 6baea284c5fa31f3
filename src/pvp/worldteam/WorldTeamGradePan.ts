/*
 * Lists the configured grades beside the player's own progress towards them. The pane keeps no
 * state: when teamBattleArena is posted, showGrades reads team and taken from WorldTeamModel anew
 * and hands one finished WorldGrade per configured grade to the rows.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import type { WorldGrade } from './WorldTeamGradeRow';
import { WorldTeamModel } from './WorldTeamModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 0, bottom: 0, parts: { list: { is: 'List', rowClass: 'WorldTeamGradeRow', column: { gap: 10 } } },
  },
} satisfies Parts;

/** What each grade brings, once a season. */
export class WorldTeamGradePan extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    this.refreshOn(this.showGrades, WorldTeamModel.ins().teamBattleArena);
  }

  private showGrades() {
    const { team: { tid, point }, taken } = WorldTeamModel.ins();
    const grades = Object.entries(Conf.TeamBattleArenaGrade).map(([no, row]): WorldGrade => {
      // The keys of Object.entries are strings, and taken holds numbers, so without Number the
      // includes below would find nothing.
      const grade = Number(no), { Name: name, Point: least, RewardNo: rewardNo } = row!;
      // A tid of 0 means no team: points then show as 0, and even a grade that needs 0 points is
      // not reached.
      return { grade, name, least, rewardNo, point: tid ? point : 0, isReached: !!tid && point >= least, isTaken: taken.includes(grade) };
    });
    this.ui.list.rows.replaceAll(grades);
  }
}
