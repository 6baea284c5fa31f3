import type { battle } from '../../../../build/types/messages';
import { BaseFightResult } from '../../../battle/result/BaseFightResult';
import { FateDuelHelper } from '../FateDuelHelper';

/** The result of a chapter of a duel of fate, and the points that it has brought. */
export class FateDuelFightResultView1 extends BaseFightResult {
  private get duel(): Partial<battle.DuelOutcome> {
    return this.fightResult?.['fatefulResult'] ?? {};
  }

  protected override doInitUI(): void {
    super.doInitUI();
    this.showAddScoreLabel(this.duel.addscore ?? 0);
  }

  protected override onClose(): void {
    const { buff_lv } = this.duel;
    super.onClose();
    FateDuelHelper.showBuffUp(buff_lv);
  }
}
