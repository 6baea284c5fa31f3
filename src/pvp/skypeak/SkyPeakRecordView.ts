/*
 * Asks the server for the player's matches on opening and puts the answer, which comes through the
 * model, into the list. The list shows its empty text until records arrive.
 */
import type { txranking } from '../../../build/types/messages';
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import { SkyPeakCtrl } from './SkyPeakCtrl';
import { SkyPeakModel } from './SkyPeakModel';

const skin = listWindow('比赛记录', 1000, 'SkyPeakRecordItem', '本届还没有比赛\n参赛后，每一场都能在这里回看');
const OWN = 1;

/** The matches that the player has fought in this contest. */
export class SkyPeakRecordView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /** As the server calls them. */
  protected readonly kind: number = OWN;

  override open(): void {
    super.open();
    // Observed before the request goes out, so that the answer finds its listener. The rows are
    // replaced as a whole, so a repeated answer adds nothing twice.
    this.observe(SkyPeakModel.ins().postRecords, (records: readonly txranking.Record[]) => this.ui.list.rows.replaceAll(records));
    SkyPeakCtrl.ins().sendGetRecords(this.kind);
  }
}
