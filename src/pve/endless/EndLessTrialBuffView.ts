/*
 * Supplies the trial's own data to the shared buff window: its rows, its fight type, its line-up
 * screen and its countdown. Going on without a buff takes the same nextStep as a chosen one, but
 * with 0 as the buff.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import type { BuffRow, NextBattle } from './BuffOffer';
import { EndLessBuffBaseView } from './EndLessBuffBaseView';
import { EndLessTrialBuffRenderer } from './EndLessTrialBuffRenderer';
import { EndLessTrialModel } from './EndLessTrialModel';
import { nextStep } from './nextStep';

const SECONDS = 60;

/** The choice of a buff for the next step of the trial. */
export class EndLessTrialBuffView extends EndLessBuffBaseView {
  override titNameSource = 'img_wujinshilian_biaoti2_png';
  protected readonly rowClass = EndLessTrialBuffRenderer;
  protected readonly fightType = 23;
  protected readonly arrayView = 'ArrayEndlessTrailView';
  /**
   * A missing or zero Autobuff in the table falls back to 60.
   */
  protected readonly leftTime = Conf.EndlessFightCnf.Autobuff || SECONDS;
  protected readonly goWithout = (next: NextBattle): void => nextStep(0, next);
  /**
   * Built once per window and keyed by BuffSkill, so that rowOf needs no search through the table.
   */
  private readonly rows = new Map<number, BuffRow>(Object.values(Conf.EndlessFightBuffCnf).map((row) => [row.BuffSkill, row]));

  /**
   * Read from the model at each access, so a change of helper while the window is open is seen.
   */
  protected get usualAssist(): number | undefined {
    return EndLessTrialModel.ins().assist_id;
  }

  protected rowOf(buff: number): BuffRow | undefined {
    return this.rows.get(buff);
  }

  protected point(): string {
    return StringUtils.format(Lang.ENDLESS_NEXT_STEP, EndLessTrialModel.ins().step);
  }
}
