import type { Parts } from '../../engine';
import { FightCtrl } from '../flow/FightCtrl';
import { FightModel } from '../flow/FightModel';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import type { RecordRow } from './ComRecordInfo';
import { ComRecordPassItem } from './ComRecordPassItem';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 760, title: '通关记录', parts: {
      scroll: { is: 'ListBox', ...across, top: 84, bottom: 36, parts: { listPlayer: { is: 'List', column: { gap: 12 } } } },
    },
  },
} satisfies Parts;

/** From where a tapped head is asked for. */
const HEAD = { fightType: 1, serverType: 3 } as const;

/** Who has passed a stage: the fastest, the one with the least power and the latest, each with the battle. */
export abstract class PassRecordsWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  protected readonly rowClass: new () => ComRecordPassItem = ComRecordPassItem;

  override initUI(): void {
    super.initUI();
    this.ui.listPlayer.rowClass = this.rowClass;
    this.observe(FightModel.ins().postRequestFightRecord, (asked) => FightCtrl.ins().onRequestFightRecord(asked, this.constructor.name));
  }

  /** What the server has answered. */
  protected showRecords(records: readonly RecordRow[] = []): void {
    const { scroll, listPlayer } = this.ui;
    scroll.empty = Lang.NO_FIGHT_REPORT;
    scroll.askCommit();
    listPlayer.rows.replaceAll(records.map((one) => ({ ...one, ...HEAD })));
  }
}
