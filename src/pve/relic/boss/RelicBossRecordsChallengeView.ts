import type { jet_throne } from '../../../../build/types/messages';
import { PassRecordsWin } from '../../../battle/passed/PassRecordsWin';
import { RelicCtrl } from '../RelicCtrl';
import { RelicModel } from '../RelicModel';

/** Who has beaten the boss at a difficulty. */
export class RelicBossRecordsChallengeView extends PassRecordsWin {
  override initUI(): void {
    super.initUI();
    const { postBossBattleRecords } = RelicModel.ins();
    this.observe(postBossBattleRecords, (reply: Partial<jet_throne.S2c_battlerecord>) => this.showRecords(reply.role_record));
  }

  /** `isFinal` tells him from the bosses of single cells. */
  override open(difficulty: number, _isFinal = true): void {
    super.open();
    RelicCtrl.ins().sendTowerBossBattleRecords(difficulty);
  }
}
