import { DateUtils } from '../../framework/util/DateUtils';
import { Stamp } from '../../framework/util/timeStyles';
import { AppointFightResultBase } from './AppointFightResultBase';

/** A match with the time when it was fought. */
export class AppointFightCollectItem extends AppointFightResultBase {
  protected override dataChanged(): void {
    super.dataChanged();
    this.ui.labTime.text = DateUtils.getFormatByTimeStamp(this.data.OtherHall.get_time, Stamp.TWO_LINES);
  }
}
