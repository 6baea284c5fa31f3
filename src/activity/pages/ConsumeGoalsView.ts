/*
 * Lists the goals for diamonds spent. The total and the goals come from the model, diamondGoals
 * builds the rows, and taking one sends its consume_no. The total is undefined until the info has
 * arrived.
 */
import { Lang } from '../../framework/config/Lang';
import { ThemeListPanel } from '../theme/ThemeListPanel';
import { diamondGoals } from './diamondGoals';

/** The same for the diamonds that are spent. */
export class ConsumeGoalsView extends ThemeListPanel {
  protected override news() {
    return this._model.on('CONSUMEGIFT_UPDATE_VIEW');
  }

  protected override words(): string {
    return Lang.EVENT_CONSUME_WORDS;
  }

  protected override rows() {
    const { _model, _ctrl, themeId, tab_no } = this, { total } = _model.getConsumeGiftInfo() ?? {};
    return diamondGoals(Lang.EVENT_CONSUME_GOAL, total, _model.getConsumeGiftList(), ({ consume_no }) =>
      _ctrl.requestthemeactivityXiaoFeiGet(themeId, tab_no, consume_no));
  }
}
