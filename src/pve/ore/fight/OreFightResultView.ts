import type { ore_battle } from '../../../../build/types/messages';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { BaseFightResult } from '../../../battle/result/BaseFightResult';
import { BattleState } from '../OreConst';
import { OreOccupyCom } from './OreOccupyCom';

/** The result of a battle for a pillar. Who has won it sees what the move brings. */
export class OreFightResultView extends BaseFightResult {
  private get finish(): Partial<ore_battle.S2c_Finish> {
    return this.fightResult ?? {};
  }

  private get isOccupied(): boolean {
    return this.isWin && this.finish.battle_state === BattleState.OCCUPY;
  }

  protected override $getRewardSkinName() {
    return this.isOccupied ? 'lines' as const : super.$getRewardSkinName();
  }

  protected override doInitUI(): void {
    super.doInitUI();
    const { s_tier_cnt = 1, s_area_no = 1, e_tier_cnt = 1, e_area_no = 1 } = this.finish;
    if (!this.isOccupied) return;
    const com = new OreOccupyCom();
    com.refreshInfo(s_tier_cnt, s_area_no, e_tier_cnt, e_area_no);
    this.addLine(com);
  }

  /** Several battles are seen one after the other. */
  protected override onData(): void {
    const fids = this.finish.finish_info?.map(({ fid }) => fid) ?? [];
    if (fids.length > 1) FightCtrl.ins().sendQueueRecord(fids, 0);
    else super.onData();
  }
}
