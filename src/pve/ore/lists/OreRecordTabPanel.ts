/*
 * Fills the tab of plunder reports. The base class asks for them and calls showRecords when an
 * update of this type comes; the rows themselves are drawn by OreRecordItem.
 */
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { full } from '../../../ui/kit/look';
import { ReportType } from '../OreConst';
import { OreModel } from '../OreModel';
import { OreRecordPane } from './OreRecordPane';

const skin = {
  self: { is: 'Self', percentWidth: 100 },
  scroll: { is: 'ListBox', ...full, parts: { list: { is: 'List', rowClass: 'OreRecordItem', column: { gap: 10 } } } },
} satisfies Parts;

/** Who has plundered the player. What he can still answer stands first. */
export class OreRecordTabPanel extends OreRecordPane<typeof skin> {
  static override skin: object = skin;
  protected override readonly type = ReportType.REPORT;

  protected override showRecords(): void {
    const { scroll, list } = this.ui, { oreRecordList } = OreModel.ins();
    scroll.empty = Lang.ORE_RECORD_EMPTY;
    // Lower log_state first, then the newer one: 3 at time 10, 1 at 30 and 1 at 20 come out as 30,
    // 20, 10. sort reorders the array it is called on.
    this.fillList(list, oreRecordList.sort((a, b) => a.log_state - b.log_state || b.log_time - a.log_time));
    scroll.askCommit();
  }
}
