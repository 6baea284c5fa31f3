import type { battle } from '../../../../build/types/messages';
import type { FightResult } from '../../../battle/flow/FightModel';
import { BaseFightResult } from '../../../battle/result/BaseFightResult';
import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { StringUtils } from '../../../framework/util/StringUtils';

/** The damage of a battle, and the player's rank by it, as styled words. */
export function hurtAndRank(result: FightResult | undefined): string[] {
  const { hurt = 0, rank = 0 }: Partial<battle.BraveOutcome> = result?.['bravefight_info'] ?? {};
  return [
    StringUtils.format(Lang.BRAVE_SUM_HURT, CommonUtils.transFightNum(hurt)),
    StringUtils.format(Lang.BRAVE_CURRENT_RANK, rank > 0 ? rank : Lang.NOT_LISTED),
  ];
}

/** The result of a battle of the brave: the damage, and the player's rank by it. */
export class BraveFightResultView extends BaseFightResult {
  protected override $getRewardSkinName() {
    return 'lines' as const;
  }

  protected override doInitUI(): void {
    super.doInitUI();
    for (const line of hurtAndRank(this.fightResult)) this.addLine(line);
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
