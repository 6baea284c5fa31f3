/*
 * Lists who meets whom in one audition, grouped by stage. open sets up the observer first and then
 * sends the request, and the answer is turned into groups that PeakMatchPreviewItem draws.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import { Lang } from '../../../framework/config/Lang';
import { EuiUtils } from '../../../framework/util/EuiUtils';
import { listWindow } from '../../../ui/kit/listWindow';
import { PeakHelper } from '../PeakHelper';
import { PeakWinBase } from '../PeakWinBase';
import { grouped } from '../versus';
import { heightOf } from './PeakMatchPreviewItem';

const skin = listWindow('对阵预览', 980, 'PeakMatchPreviewItem');

/** Who meets whom in an audition, by how often they have lost. */
export class PeakMatchPreviewView extends PeakWinBase<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override open(sheet: number): void {
    super.open();
    const { scroll, list } = this.ui;
    // Groups differ in height with their number of pairs, so the list has to ask for each index.
    list.sizeOf = (index) => heightOf(list.rows.at(index) ?? []);
    this.observe(this.model.postPreview, ({ sheet: shown, list: pairs = [] }: cpfleaguechampion.S2c_pre_arrange) => {
      const day = PeakHelper.sheetToDay(shown);
      scroll.empty = Lang.NOT_DATA;
      EuiUtils.stopTo0(scroll);
      // The day is worked out from the sheet and put into each pair because PeakMatchPreviewItem
      // reads it there for its title.
      list.rows.replaceAll(grouped(pairs.map((versus) => ({ ...versus, day })), 'stage'));
    });
    this.ctrl.sendPreview(sheet);
  }
}
