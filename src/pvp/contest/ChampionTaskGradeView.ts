/*
 * Lists the guess level rewards held in ChampionModel, asks for them once when the window is set
 * up, and fills the list again on either of two grade events.
 */
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import { ChampionCtrl } from './ChampionCtrl';
import { ChampionModel } from './ChampionModel';

const skin = listWindow('等级奖励', 940, 'ChampionGradeItemView');

/** What each guess level brings, once. */
export class ChampionTaskGradeView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    // The listener is in place before the request goes out, so the reply cannot be missed.
    this.refreshOn(this.showGrades, ...ChampionModel.ins().on('TAKS_GRADE_BACK', 'TASK_GRADE_REF'));
    ChampionCtrl.ins().sendTaskGradeMsg();
  }

  private showGrades() {
    this.ui.list.rows.replaceAll(ChampionModel.ins().taskGrade.map((grade) => ({ ...grade })));
  }
}
