import { RelicModel } from '../../pve/relic/RelicModel';
import { ComPopTabTitleItem } from './ComPopTabTitleItem';

/** Its red dot also hangs on the levels of relics. */
export class ComPopTabTitleItem4 extends ComPopTabTitleItem {
  protected override addEvents(): void {
    super.addEvents();
    this.refreshOn(this.updateRP, RelicModel.ins().postGrade);
  }
}
