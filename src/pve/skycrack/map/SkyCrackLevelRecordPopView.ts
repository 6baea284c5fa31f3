import type { sky_crack } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { BaseWin } from '../../../framework/view/BaseWin';
import { across } from '../../../ui/kit/look';
import { SkyCrackCtrl, type SkyCrackPlace } from '../SkyCrackCtrl';
import { SkyCrackModel } from '../SkyCrackModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 760, title: '通关记录', parts: {
      scroll: { is: 'ListBox', ...across, top: 84, bottom: 36, parts: {
        list: { is: 'List', rowClass: 'ComRecordPassItem', column: { gap: 12 } },
      } },
    },
  },
} satisfies Parts;

/** How others have won a battle of the sky crack: the fastest, the one with the least power, and the latest. */
export class SkyCrackLevelRecordPopView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    this.observe(SkyCrackModel.ins().postLevelBattleRecords, ({ playerList }: { playerList: readonly sky_crack.PassRecord[] }) => {
      this.ui.list.rows.replaceAll([...playerList]);
    });
  }

  override open(...place: SkyCrackPlace): void {
    super.open();
    this.ui.list.rows.replaceAll([]);
    SkyCrackCtrl.ins().sendBattleRecord(...place);
  }
}
