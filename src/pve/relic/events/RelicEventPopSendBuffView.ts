/*
 * Lists the players from the trigger message under a text from the table of cell kinds. The rows
 * draw themselves through RelicEvPopSendBuffItem, and this class sends nothing itself.
 */
import type { jet_throne } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { across, onPaper } from '../../../ui/kit/look';
import { EleType } from '../RelicTowerMapHelper';
import { RelicEventPopView } from './RelicEventPopView';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 930, title: '遥寄祝福', parts: {
      labDesc: { is: 'Label', ...onPaper.note, ...across, top: 84, alignX: 'middle', lineGap: 6 },
      scroll: { is: 'ListBox', ...across, top: 154, bottom: 34, parts: {
        list: { is: 'List', rowClass: 'RelicEvPopSendBuffItem', column: { gap: 12 } },
      } },
    },
  },
} satisfies Parts;

/** The hero sends a blessing to another player. */
export class RelicEventPopSendBuffView extends RelicEventPopView<typeof skin> {
  static override skin: object = skin;

  /**
   * The text is that of the fixed BLESSING entry, which the table must have. A message without
   * role_info empties the list, so no rows of an earlier opening stay.
   */
  override open(trigger: jet_throne.S2c_Trigger): void {
    super.open(trigger);
    this.ui.labDesc.text = Conf.JetThroneEle[EleType.BLESSING]!.TriggerDesc;
    this.ui.list.rows.replaceAll(trigger.role_info ?? []);
  }
}
