import { RelicModel } from './RelicModel';
import { ComPopTabTitleItem } from '../../ui/tab/ComPopTabTitleItem';

/** Its red dot also hangs on the levels of relics. */
export class ComPopTabTitleItem4 extends ComPopTabTitleItem {
  protected override addEvents(): void {
    super.addEvents();
    this.refreshOn(this.updateRP, RelicModel.ins().postGrade);
  }
}
