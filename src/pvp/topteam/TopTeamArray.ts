/*
 * Lets the player arrange his attacking line-up for this contest and save it. `dealFight` sends it
 * and raises `isSaving`; the array event from FightModel then reaches `saved`, which shows the
 * message and closes the window. A refusal lowers the flag and leaves the window open.
 */
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import { ATTACK, FightType } from '../../battle/sim/fightTypes';
import { ArraySystemHelper } from '../../hero/formation/ArraySystemHelper';
import { ArrayView } from '../../hero/formation/ArrayView';
import { Lang } from '../../framework/config/Lang';
import { Vopen } from '../../framework/view/ViewMgr';
import { Toast } from '../../ui/toast/Toast';
import { TopTeamHelper, TopTeamState } from './TopTeamHelper';

const FIGHT = FightType.TOP_TEAM;

/** The line-up that the player fights with for his team. */
export class TopTeamArray extends ArrayView {
  /**
   * While this is false, array events are ignored, so a line-up that merely arrives is not
   * announced as saved.
   */
  private isSaving = false;

  /** Opens the saved line-up, which must be there. */
  static showArrayView(): void {
    Vopen(TopTeamArray, ArraySystemHelper.getArrayDisplayData(FIGHT, ATTACK), true, FIGHT, ATTACK);
  }

  override initUI(): void {
    super.initUI();
    this.ui.fight.label = Lang.SAVE_ARRAY;
  }

  protected override addEvents(): void {
    super.addEvents();
    FightModel.ins().onEv('ARRAYDATAEVENT', this.saved, this);
  }

  override dealFight(): void {
    const lineup = this._curArray.map(({ id: hero_id, pos }) => ({ hero_id, pos })), assistId = this.getAssistId();
    const refused = () => (this.isSaving = false);
    // Raised before sending, so that even an immediate answer finds it set.
    this.isSaving = true;
    FightCtrl.ins().arraySetFormation(this.fightType, lineup, this.adType, assistId, undefined, undefined, undefined, true, refused);
  }

  /** Only what the server has taken is said to be saved. */
  private saved(types: readonly number[]) {
    if (!this.isSaving || !types.includes(this.fightType)) return;
    const { REST, OVER } = TopTeamState, isIdle = ([REST, OVER] as number[]).includes(TopTeamHelper.state);
    this.isSaving = false;
    // During SELECTION and BRACKET the second text is added; REST and OVER show the first alone.
    Toast.popTip(Lang.TOP_TEAM_ARRAY_SACE_SUC1 + (isIdle ? '' : Lang.TOP_TEAM_ARRAY_SACE_SUC2));
    this.closeSelf();
  }

  /** Whoever asks next gets what the server has. */
  override close(): void {
    super.close();
    // Cleared before the request, since clearing afterwards could wipe the new answer.
    FightModel.ins().clearArrayData(this.fightType);
    FightCtrl.ins().arraySystemRequest(FIGHT, ATTACK);
  }
}
