/*
 * Chooses what the result of an adventure battle shows, and hands its outcome to the adventure
 * model on closing. The reward part and its filling both hang on hasRewards, so they must follow
 * the same three cases: rewards, a win without any, and a defeat without any.
 */
import { call, feature } from '../../../framework/event/features';
import { FightModel } from '../../../battle/flow/FightModel';
import { BaseFightResult } from '../../../battle/result/BaseFightResult';
import type { RewardPart } from '../../../battle/result/ResultRewards';

/** The result of a battle on the map of adventures. What was paid once is paid no more. */
export class MapAdventureFightResult extends BaseFightResult {
  private get hasRewards(): boolean {
    const { rinfo, adventure } = this.fightResult ?? {};
    return !!rinfo?.length || !!adventure?.reward?.length;
  }

  protected override $getRewardSkinName(): RewardPart {
    if (this.hasRewards) return super.$getRewardSkinName();
    return this.isWin ? 'lines' : 'ways';
  }

  protected override initRewardList(): void {
    const { rewardGroup } = this.ui;
    if (this.hasRewards) this.effectRewardList(this.fightResult!['rinfo'] ?? [], this.showNewHero);
    else if (!this.isWin) rewardGroup.showWays(FightModel.ins().getBattleJump());
    else {
      rewardGroup.makeRoom(0);
      this.showReward1stTips();
    }
  }

  protected override onClose(): void {
    // Taken before the base class closes, so nothing it does to the field changes what is passed
    // on. The model's own battleInfo serves where the result has no adventure part.
    const { fightResult } = this;
    super.onClose();
    if (fightResult) call('MapAdventureModel.battleFinishAndRefreshInfo', fightResult['adventure'] ?? feature('MapAdventureModel')?.battleInfo);
  }
}
