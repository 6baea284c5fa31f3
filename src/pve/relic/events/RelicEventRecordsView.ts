import type { jet_throne } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { BaseWin } from '../../../framework/view/BaseWin';
import { RedPointCtrl } from '../../../role/RedPointCtrl';
import { RedPointModel } from '../../../role/RedPointModel';
import { across } from '../../../ui/kit/look';
import { RelicCtrl } from '../RelicCtrl';
import { RelicModel } from '../RelicModel';

const RED = 22603;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 900, title: '事件记录', parts: {
      scroll: { is: 'ListBox', ...across, top: 84, bottom: 36, parts: {
        list: { is: 'List', rowClass: 'RelicEventRecordItem', column: { gap: 12 } },
      } },
    },
  },
} satisfies Parts;

/** What the hero has met on his way, the latest first. */
export class RelicEventRecordsView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    this.observe(RelicModel.ins().postEventLogs, ({ logs = [] }: Partial<jet_throne.S2c_EventLog>) => {
      this.ui.scroll.empty = Lang.RELIC_TOWER_NO_EVENTS;
      this.ui.scroll.askCommit();
      this.ui.list.rows.replaceAll(logs);
    });
  }

  override open(): void {
    super.open();
    RelicCtrl.ins().sendGetEventLogs();
    if (RedPointModel.ins().getServerRP(RED)) RedPointCtrl.ins().sendDelRPMsg(RED);
  }
}
