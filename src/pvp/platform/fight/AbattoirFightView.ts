/*
 * Plays a battle of the league and brings its result to the player once two things have happened,
 * in either order: the playback has ended and the result has arrived. Both lead to conclude, which
 * shows the result or starts the wait. When the wait runs out, giveUp leaves the battle to the
 * model's waitLongResult and closes the view.
 */
import { PVEFightRecordView } from '../../../battle/view/replay/PVEFightRecordView';
import { FightModel } from '../../../battle/flow/FightModel';
import type { Outcome } from '../../../battle/result/Outcome';
import { Lang } from '../../../framework/config/Lang';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { utilHooks } from '../../../framework/util/utilHooks';
import { Vclose } from '../../../framework/view/ViewMgr';
import { Toast } from '../../../ui/toast/Toast';
import { AbattoirModel, LEAGUE_FIGHT } from '../AbattoirModel';

/** So long the view waits for its result, in milliseconds; then it is waited for without the view, in seconds. */
const PATIENCE = 2000;
const LATER = 2;

/** A battle of the league. Its result comes by itself, perhaps later than its end. */
export class AbattoirFightView extends PVEFightRecordView {
  static override readonly fightType = LEAGUE_FIGHT;
  private isShown = false;
  /**
   * Keeps a second call of conclude from starting another timer.
   */
  private isWaiting = false;

  override initUI(): void {
    this._extParams = { ...this._extParams, hidePause: true };
    super.initUI();
    Vclose('AbattoirArrayView');
    AbattoirModel.ins().onEv(`EVENT_FIGHT_RESULT${LEAGUE_FIGHT}`, this.conclude, this);
  }

  protected override openResultView(): void {
    this.isShown = true;
    this.conclude();
  }

  private conclude() {
    const result = FightModel.ins().getFightResult(LEAGUE_FIGHT), timers = TimerMgr.ins();
    if (!this.isShown) return;
    // The fid must match, since the stored result may belong to another battle.
    if (result?.fid === this.fid && result!['resultData']) {
      timers.remove(this.giveUp, this);
      // Further result events now stop at the check above, so the result is shown once.
      this.isShown = false;
      AbattoirModel.ins().showResult({ ...(result as unknown as Outcome), view: this });
    } else if (!this.isWaiting) {
      this.isWaiting = true;
      timers.delayTimer(PATIENCE, this.giveUp, this);
    }
  }

  private giveUp() {
    // At server time 1000 the entry gets the waitTime 1002.
    AbattoirModel.ins().waitLongResult.push({ fid: this.fid!, waitTime: utilHooks.serverTime() + LATER });
    Vclose(this);
    Toast.popTip(Lang.WAIT_LONG);
  }

  override close(...args: unknown[]): void {
    super.close(...args);
    TimerMgr.ins().remove(this.giveUp, this);
    AbattoirModel.ins().removeAll(this);
    FightModel.ins().cleanFightResult(LEAGUE_FIGHT);
  }
}
