/*
 * Asks for the player's matches on opening and lists them when they arrive, the newest first.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import { EuiUtils } from '../../../framework/util/EuiUtils';
import { listWindow } from '../../../ui/kit/listWindow';
import { PeakWinBase } from '../PeakWinBase';

type Versus = cpfleaguechampion.PeakVersus;

const skin = listWindow('比赛记录', 1000, 'PeakRecordItem', '还没有比赛记录');

/** The player's matches of the season. */
export class PeakRecordView extends PeakWinBase<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override open(): void {
    super.open();
    // Observed before the request goes out, so that the answer finds its listener.
    this.observe(this.model.postRecord, (records: readonly Versus[]) => this.refView(records));
    this.ctrl.sendRecord();
  }

  private refView(records: readonly Versus[]) {
    // A match is dated by its first fight; one without fights counts as 0 and goes to the end.
    const timeOf = ({ bList = [] }: Versus) => bList[0]?.time ?? 0;
    EuiUtils.setListPlayRun(this.ui.list, records.toSorted((a, b) => timeOf(b) - timeOf(a)));
  }
}
