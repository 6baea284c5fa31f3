import { AppointFightCollectItem } from './AppointFightCollectItem';

const WIDTH = 680;

/** A match of the last days. */
export class AppointFightVideoItem extends AppointFightCollectItem {
  constructor() {
    super();
    Object.assign(this, { percentWidth: NaN, width: WIDTH });
  }
}
