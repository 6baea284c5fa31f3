import type { battle } from '../../../../build/types/messages';
import { BaseFightResult } from '../../../battle/result/BaseFightResult';
import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { StringUtils } from '../../../framework/util/StringUtils';

/** The result of a battle of the brave: the damage, and the player's rank by it. */
export class BraveFightResultView extends BaseFightResult {
  protected override $getRewardSkinName() {
    return 'lines' as const;
  }

  protected override doInitUI(): void {
    super.doInitUI();
    const { hurt = 0, rank = 0 }: Partial<battle.BraveOutcome> = this.fightResult?.['bravefight_info'] ?? {};
    this.addLine(StringUtils.format(Lang.BRAVE_SUM_HURT, CommonUtils.transFightNum(hurt)));
    this.addLine(StringUtils.format(Lang.BRAVE_CURRENT_RANK, rank > 0 ? rank : Lang.NOT_LISTED));
    if (!this.hasRewards) this.showReward1stTips();
  }

  private get hasRewards(): boolean {
    return !!this.fightResult?.['rinfo']?.length;
  }

  /** Nothing is said of becoming stronger here: nobody wins. */
  protected override initRewardList(): void {
    const { scroller } = this.ui.rewardGroup.ui;
    scroller.visible = scroller.inLayout = this.hasRewards;
    if (this.hasRewards) super.initRewardList();
  }
}
