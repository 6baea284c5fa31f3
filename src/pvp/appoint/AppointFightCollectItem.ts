import { DateUtils } from '../../framework/util/DateUtils';
import { AppointFightResultBase } from './AppointFightResultBase';

/** In two lines, the date above the time. */
const TWO_LINES = 8;

/** A match with the time when it was fought. */
export class AppointFightCollectItem extends AppointFightResultBase {
  protected override dataChanged(): void {
    super.dataChanged();
    this.ui.labTime.text = DateUtils.getFormatByTimeStamp(this.data.OtherHall.get_time, TWO_LINES);
  }
}
