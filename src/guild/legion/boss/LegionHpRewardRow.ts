/*
 * Tells the general goal row how far one life of the boss is, and sends the claim for it.
 */
import { Conf } from '../../../framework/config/Conf';
import { PropType } from '../../../records/PropType';
import { type Goal, GoalRow } from '../../../ui/reward/GoalRow';
import { LegionBossCtrl } from './LegionBossCtrl';
import { LegionBossModel } from './LegionBossModel';

/** What a life of the great boss brings; its data is the life, from 1 on. */
export class LegionHpRewardRow extends GoalRow<number> {
  protected override goal(): Goal {
    const { boss_cnt = 0 } = LegionBossModel.ins().hpRewardData ?? {}, life = this.data;
    // With 5 lives broken, life 3 reads 3/3 and counts as reached, while life 8 reads 5/8. The
    // rewards are counted from 0, so life 1 takes the entry at 0.
    return {
      text: `击破首领第${life}条生命`, progress: `${Math.min(boss_cnt, life)}/${life}`,
      rewards: PropType.getFirstRewardList(Conf.ArmyGroupBossCnf.HpRewards[life - 1]!),
      isReached: boss_cnt >= life, isTaken: LegionBossCtrl.ins().hadGotHpReward(life),
    };
  }

  protected override claim(): void {
    LegionBossCtrl.ins().sendGetBossHpReward(this.data);
  }
}
