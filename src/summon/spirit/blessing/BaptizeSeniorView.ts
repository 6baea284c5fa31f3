/*
 * Lists the senior items from the configuration, one SeniorRow each, and draws the list again when
 * the bag changes. The window closes itself once the model reports that a senior item was set, so
 * a row only has to send its choice.
 */
import type { Parts } from '../../../engine';
import { BagModel } from '../../../bag/BagModel';
import { Conf } from '../../../framework/config/Conf';
import { BaseWin } from '../../../framework/view/BaseWin';
import { across, onPaper } from '../../../ui/kit/look';
import { SpiritModel } from '../SpiritModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 420, title: '高级洗练', parts: {
      labHint: { is: 'Label', ...onPaper.note, midX: 0, top: 80, text: '选用后，每次洗练都会一并消耗' },
      scroll: { is: 'ListBox', ...across, top: 126, bottom: 30, parts: {
        list: { is: 'List', rowClass: 'SeniorRow', column: { gap: 12 } },
      } },
    },
  },
} satisfies Parts;

/** The choice of what makes each wash better. */
export class BaptizeSeniorView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    this.refreshOn(this.showItems, ...BagModel.ins().on('BAG_INFO_CAHNGE'));
    this.observe(SpiritModel.ins().postSetSenior, () => this.closeSelf());
  }

  private showItems() {
    // Object keys are strings, while SeniorRow compares its data with seniorNo by strict equality,
    // hence the numbers.
    this.ui.list.rows.replaceAll(Object.keys(Conf.SpiritSeniorBaptize).map(Number));
  }
}
