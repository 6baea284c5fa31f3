import type { train_dummy } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { CmnRankHelper } from '../../ui/rank/CmnRankHelper';
import { JadeThroneCtrl } from './JadeThroneCtrl';
import { JadeThroneModel } from './JadeThroneModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 780, title: '训练记录', parts: {
      scroll: { is: 'ListBox', ...across, top: 84, bottom: 30, parts: { list: { is: 'List', rowClass: 'TrainRecordItem', column: { gap: 10 } } } },
    },
  },
} satisfies Parts;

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
    scroll.empty = Lang.TRAIN_NO;
    list.rows.replaceAll(CmnRankHelper.disposeData([...records], null, true).rank);
  }
}
