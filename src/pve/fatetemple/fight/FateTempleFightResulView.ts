import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { Vmgr } from '../../../framework/view/ViewMgr';
import type { RewardEntry } from '../../../records/RewardHelp';
import { elapsed } from '../../../battle/sim/breakLimit';
import { fateRating } from '../fateRating';
import type { FateTempleFightView } from './FateTempleFightView';
import { BaseFightResult } from '../../../battle/result/BaseFightResult';
import { type FateTempleResult, openFateBoxes } from './fateBoxes';
import { FateTempleResultCom } from '../FateTempleResultCom';

/** The result of a battle of the fate temple: its rating, and what is in the boxes for it. */
export class FateTempleFightResulView extends BaseFightResult {
  private temple = 0;
  /** What was in the boxes, once it is known. */
  private found: readonly RewardEntry[] = [];
  private isShown = false;

  protected override $getRewardSkinName() {
    return this.isWin ? 'lines' : super.$getRewardSkinName();
  }

  protected override doInitUI(): void {
    this.found = [];
    this.isShown = false;
    super.doInitUI();
    const view = this._fightView as FateTempleFightView | null;
    if (!view || !this.isWin) return;
    const result: FateTempleResult = this.fightResult?.['fateTempleResult'] ?? view.param, seconds = elapsed(view.battle);
    this.temple = result.temple;
    this.addLine(new FateTempleResultCom(fateRating(seconds).current.Rating, StringUtils.format(Lang.FIGHT_SECONDS, seconds)));
    if (view.isCutOut) this.showBackViewBtn();
    openFateBoxes(result, (rewards) => {
      this.found = rewards;
      if (this.isShown) this.initRewardList();
    }, this);
  }

  /** The boxes may be open before the window has come in, or later. */
  protected override initRewardList(): void {
    this.isShown = true;
    if (this.found.length) this.effectRewardList(this.found);
    else super.initRewardList();
  }

  protected override onBackView(): void {
    super.onBackView();
    void Vmgr.openNamed('FateTempleleView', [this.temple]);
  }
}
