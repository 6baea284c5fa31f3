/*
 * Lists the recent trainings: initUI subscribes to the records and then asks for them, and
 * showRecords turns the answer into rows.
 */
import type { train_dummy } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import { CmnRankHelper } from '../../ui/rank/CmnRankHelper';
import { JadeThroneCtrl } from './JadeThroneCtrl';
import { JadeThroneModel } from './JadeThroneModel';

const skin = listWindow('训练记录', 780, 'TrainRecordItem');

/** Who has trained lately. */
export class TrainRecordView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    this.observe(JadeThroneModel.ins().setRecord, this.showRecords);
    JadeThroneCtrl.ins().trainDummyRecordReq();
  }

  private showRecords(records: train_dummy.Rank[]) {
    const { scroll, list } = this.ui;
    // Set only with the answer, so the window does not claim that there are no records while it
    // still waits.
    scroll.empty = Lang.TRAIN_NO;
    // disposeData gets a copy, so the posted array keeps its length and order.
    list.rows.replaceAll(CmnRankHelper.disposeData([...records]).rank);
  }
}
