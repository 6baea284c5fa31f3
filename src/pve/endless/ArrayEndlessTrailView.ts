import { call, feature } from '../../framework/event/features';
import { tell } from '../../battle/flow/pieces';
import { ArrayEndlessView } from './ArrayEndlessView';

/** What is asked of the trial. */
interface Trial {
  readonly allInfo: { readonly autoSatus?: number };
  judgeBuff(buffs: readonly number[]): number;
}

/** The line-up for the endless trial. */
export class ArrayEndlessTrailView extends ArrayEndlessView {
  protected override readonly buffView = 'EndLessTrialBuffView';

  override dealFight(): void {
    // It goes with each of the trial's battles.
    tell('EndLessTrialModel', { assist_id: this.getAssistId() });
    super.dealFight();
  }

  protected override judge(buffs: readonly number[]): number | undefined {
    const trial = feature<Trial>('EndLessTrialModel');
    return trial?.allInfo.autoSatus ? trial.judgeBuff(buffs) : undefined;
  }

  protected request(buff: number, queenId?: number): void {
    tell('EndLessTrialModel', { selectBuff: buff });
    call('EndLessTrialCtrl.requestEndlessFight', buff, this.owarlist, queenId);
  }
}
