/*
 * Lists the passes recorded for one cell. Opening it sends the degree, and the rows are drawn when
 * the reply comes through postTowerBattleRecords.
 */
import type { jet_throne } from '../../../../build/types/messages';
import { PassRecordsWin } from '../../../battle/passed/PassRecordsWin';
import { RelicCtrl } from '../RelicCtrl';
import { RelicModel } from '../RelicModel';
import { RelicEvRecordNewItem } from './RelicEvRecordNewItem';

/** Who has beaten the guard of a cell. */
export class RelicEvRecordsChallengeView extends PassRecordsWin {
  protected override readonly rowClass = RelicEvRecordNewItem;

  override initUI(): void {
    super.initUI();
    const { postTowerBattleRecords } = RelicModel.ins();
    // The observer is set up once here, while each open sends a new request and so brings new
    // rows.
    this.observe(postTowerBattleRecords, (reply: Partial<jet_throne.S2c_BattleInfo>) => this.showRecords(reply.role_record));
  }

  override open(degree: number): void {
    super.open();
    this.hideImgTipsClose();
    RelicCtrl.ins().sendTowerBattleRecords(degree);
  }
}
