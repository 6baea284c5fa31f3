import { WON } from '../../../battle/sim/fightTypes';
import { frames, type Random } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { Vclose } from '../../../framework/view/ViewMgr';
import type { RunModel, StepResult } from '../RunModel';
import type { StepFinish } from '../StepFinish';
import { Toast } from '../../../ui/toast/Toast';
import type { Finish } from '../../../battle/flow/FightStarts';
import type { FightTeamData } from '../../../battle/sim/data/FightTeamData';
import { ParseFightData } from '../../../battle/sim/data/ParseFightData';
import type { DisplayRecord, StartRecord } from '../../../battle/sim/data/StartRecord';
import { FightView } from '../../../battle/view/FightView';
import { EndlessFightUIView } from './EndlessFightUIView';

/** Nobody waits longer for what comes after a battle. */
const PATIENCE = 15_000;

/** Battles that follow one another in this window, most with a buff to choose before each. The run ends with a defeat, or when the player leaves. */
export abstract class EndlessView extends FightView {
  static override readonly hud = EndlessFightUIView;
  /** Runs while the server has not answered how a battle ended; 0 else. */
  private answerTimer = 0;
  /** The server knows that the run is over. */
  private isRunOver = false;

  protected abstract readonly run: RunModel;
  /** The choice that lies over the field between two battles, where there is one. */
  protected readonly buffView: 'EndLessTrialBuffView' | 'EndLessCampBuffView' | undefined;
  protected abstract finishStep(fid: string, result: number, checked: StepFinish, assistReplace?: number): void;
  /** A buff is chosen, where there are some, and the next battle begins here. */
  protected abstract goOn(result: StepResult): void;
  /** Nobody fights any more. */
  protected abstract endRun(): void;
  protected abstract askInfo(): void;

  override initData(): void {
    super.initData();
    this.run.onEv('EVENT_ENDLESS_RESULT', this.takeStep, this);
    this.run.onEv('EVENT_ENDLESS_RESTART', (start: StartRecord) => this.nextFight4CutOut(start, this.getFightType()), this);
    this.run.onEv('EVENT_ENDLESS_REFUSED', this.giveUp, this);
  }

  protected override teamsOf(start: StartRecord, _display: DisplayRecord, random: Random): FightTeamData {
    return ParseFightData.createTeamData_Endless(start, this.getFightType(), random);
  }

  // A step is over

  protected override requestResult(result: number): void {
    this.answerTimer = frames.after(PATIENCE, this.noAnswer);
    super.requestResult(result);
  }

  protected override readonly tellFinish = ({ fid, result, battleTime, totalHurt, checkData }: Finish): void => {
    const checked = { battle_time: battleTime, total_hurt: totalHurt, ...(checkData && { checkdata: checkData }) };
    this.finishStep(fid, result, checked, this.battle.entityMgr.getAssistReplace(false));
  };

  private takeStep() {
    const { endlessResult: result } = this.run;
    if (!this.answerTimer || !result) return;
    this.answered();
    if (result.result === WON && this.hasNext(result)) this.goOn(result);
    else Vclose(this);
  }

  /** Does another battle follow one that was won? */
  protected hasNext({ buffs }: StepResult): boolean {
    return !!buffs?.length;
  }

  private answered() {
    frames.cancel(this.answerTimer);
    this.answerTimer = 0;
  }

  private readonly noAnswer = () => {
    this.answerTimer = 0;
    Toast.popTip(Lang.ENDLESS_NO_RESULT);
    this.giveUp();
    this.askInfo();
  };

  /** The server wants no more of this run. */
  private giveUp() {
    this.isRunOver = true;
    Vclose(this);
  }

  // The end of the run

  /** What was won with the last blow counts before the run ends. */
  override close(...args: unknown[]): void {
    super.close(...args);
    if (this.buffView) Vclose(this.buffView);
    const isPending = this.answerTimer > 0, { run, isRunOver } = this;
    this.answered();
    if (isRunOver) return;
    this.isRunOver = true;
    if (!isPending) return this.endRun();
    const later = {}, end = () => {
      frames.cancel(timer);
      run.removeAll(later);
      this.endRun();
    };
    const timer = frames.after(PATIENCE, end);
    run.onEv('EVENT_ENDLESS_RESULT', end, later);
  }

  /** The run tells of itself when it ends. */
  protected override showResultLater(): void {}
}
