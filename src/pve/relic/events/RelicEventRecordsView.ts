/*
 * Asks the server for the event log at each opening and fills the list when postEventLogs brings
 * the answer. The observer is set in initUI, the request goes out in open.
 */
import type { jet_throne } from '../../../../build/types/messages';
import { Lang } from '../../../framework/config/Lang';
import { BaseWin } from '../../../framework/view/BaseWin';
import { RedPointCtrl } from '../../../role/RedPointCtrl';
import { RedPointModel } from '../../../role/RedPointModel';
import { RelicCtrl } from '../RelicCtrl';
import { RelicModel } from '../RelicModel';
import { listWindow } from '../../../ui/kit/listWindow';

const RED = 22603;

const skin = listWindow('事件记录', 900, 'RelicEventRecordItem');

/** What the hero has met on his way, the latest first. */
export class RelicEventRecordsView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    // A message without logs counts as an empty list and clears the rows.
    this.observe(RelicModel.ins().postEventLogs, ({ logs = [] }: Partial<jet_throne.S2c_EventLog>) => {
      this.ui.scroll.empty = Lang.RELIC_TOWER_NO_EVENTS;
      this.ui.scroll.askCommit();
      this.ui.list.rows.replaceAll(logs);
    });
  }

  override open(): void {
    super.open();
    RelicCtrl.ins().sendGetEventLogs();
    // The delete message is sent only while the server's red point is set, so further openings do
    // not repeat it.
    if (RedPointModel.ins().getServerRP(RED)) RedPointCtrl.ins().sendDelRPMsg(RED);
  }
}
