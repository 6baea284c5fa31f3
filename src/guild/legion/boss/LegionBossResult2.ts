import { ResultFloatPanel } from '../../../battle/result/ResultFloatPanel';

/** A stage that the server has fought for the player at once, and lost. */
export class LegionBossResult2 extends ResultFloatPanel {
  override isShowTime = false;
}
