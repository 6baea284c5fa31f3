import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { Vmgr } from '../../../framework/view/ViewMgr';
import { fateRating } from '../fateRating';
import { type FateTempleResult, openFateBoxes } from './fateBoxes';
import { FateTempleResultCom } from '../FateTempleResultCom';
import { ResultFloatPanel } from '../../../battle/result/ResultFloatPanel';

const FIRST_TEMPLE = 101;

/** What the battle tells besides. */
interface Fate {
  readonly temple: number;
  readonly level: number;
  /** Seconds. */
  readonly elapse: number;
}

/** A battle of the fate temple has ended behind other screens. It waits until the player has seen what is in the boxes. */
export class FateTempleReslutFloatPanel extends ResultFloatPanel<Fate> {
  override isShowTime = false;
  private com: FateTempleResultCom | null = null;

  protected override openFunLocal(): void {
    super.openFunLocal();
    const { extData, resultData } = this.param!, { typeLabel, dataUiGroup, grpRole } = this.ui;
    this.com?.removeSelf();
    if (!extData) return;
    const result: FateTempleResult = resultData?.['fateTempleResult'] ?? extData, { temple, level } = result, { elapse } = extData;
    const levelName = Lang[`FATETEMPLE_LEVEL_${level}` as 'FATETEMPLE_LEVEL_1'] ?? level;
    if (temple) typeLabel.text = `${Lang.FATETEMPLE_TAB_NAME[temple - FIRST_TEMPLE] ?? ''}(${levelName})`;
    if (!this.isWin) return;
    // The rating stands where others show the player's level.
    grpRole.visible = false;
    const grade = fateRating(elapse).current.Rating, words = StringUtils.format(Lang.FIGHT_SECONDS, elapse);
    this.com = dataUiGroup.add(Object.assign(new FateTempleResultCom(grade, words), { midX: 0, y: 12 }));
    openFateBoxes(result, (rewards) => this.setRewardList(rewards), this);
  }

  protected override strengBtnWinFunc(): void {
    void Vmgr.openNamed('FateTempleleView', [this.param?.extData?.temple]);
  }
}
