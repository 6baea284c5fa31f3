/*
 * Fits the choice of a buff to the camp mode. A chosen buff and the case without offers both end
 * in nextWave, the first through the row's handler and the second through goWithout.
 */
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import type { BuffRow, BuffSource, NextBattle } from './BuffOffer';
import { EndLessBuffBaseView } from './EndLessBuffBaseView';
import { EndLessCampBuffRenderer } from './EndLessCampBuffRenderer';
import { EndLessCampHelp } from './EndLessCampHelp';
import { EndLessCampModel } from './EndLessCampModel';
import { nextWave } from './nextWave';

const SECONDS = 10;

/** The choice of a buff for the next wave of a layer. */
export class EndLessCampBuffView extends EndLessBuffBaseView {
  override titNameSource = 'img_wujinshilian_biaoti3_png';
  protected readonly rowClass = EndLessCampBuffRenderer;
  protected readonly fightType = 41;
  protected readonly arrayView = 'ArrayEndlessCampView';
  /**
   * A missing or zero Autobuff gives 10 seconds; with 0 the first tick would already choose.
   */
  protected readonly leftTime = EndLessCampHelp.baseCnf.Autobuff || SECONDS;
  /**
   * Buff 0 stands for no buff here, as there was nothing to choose from.
   */
  protected readonly goWithout = (next: NextBattle): void => nextWave(0, next);

  protected get usualAssist(): number | undefined {
    // Used when neither the line-up nor the won battle names an assistant.
    return EndLessCampModel.ins().assist_id;
  }

  protected rowOf(buff: number): BuffRow | undefined {
    return EndLessCampHelp.getBuffsMap().get(buff);
  }

  protected override special(isOutFight: boolean): Partial<NextBattle> {
    // Goes into every offer and into goWithout, so nextWave gets the flag on either way.
    return { otherParam: isOutFight };
  }

  protected point({ wave = 0 }: BuffSource): string {
    return StringUtils.format(Lang.CAMPENDLESS_NEXT_STEP, wave);
  }
}
