/*
 * Lists the grades of the notebook from the model's data and redraws after each of its three
 * posts. A tap sends the grade through the controller, and the answer replaces the row in the
 * model, which brings the list up to date.
 */
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { RewardHelp } from '../../records/RewardHelp';
import { ThemeListPanel } from '../theme/ThemeListPanel';
import type { ListRow } from '../theme/ThemeListRow';
import { ChiefNotesCtrl } from './ChiefNotesCtrl';
import { ChiefNotesModel } from './ChiefNotesModel';

/** The pages of the notebook, and what each brings that is full. */
export class ChiefNotesView extends ThemeListPanel {
  protected override news() {
    const model = ChiefNotesModel.ins();
    return [model.postUIInfo, model.postTakeGrade, model.postUpdateExp];
  }

  protected override words(): string {
    return Lang.EVENT_NOTES_WORDS;
  }

  protected override rows(): readonly ListRow[] {
    const { curExp = 0, gradeList = [] } = ChiefNotesModel.ins().chiefNoteData ?? {}, { themeId, tab_no } = this;
    // Progress stops at the goal: 130 of 100 is shown as 100/100.
    const rows = gradeList.map(({ grade, need, taked, rinfo }) => ({
      text: StringUtils.format(Lang.EVENT_NOTES_GRADE, grade), progress: `${Math.min(curExp, need)}/${need}`,
      rewards: RewardHelp.allRewardInfo(rinfo), isReached: curExp >= need, isTaken: !!taked,
      tap: () => ChiefNotesCtrl.ins().sendTakeGrade(themeId, tab_no, grade),
    }));
    // Grades already taken move to the end, the rest keep their order.
    return rows.sort((a, b) => Number(a.isTaken) - Number(b.isTaken));
  }
}
