import type { Fits } from '../../../engine';
import { BaseTabPane } from '../../../framework/view/BaseTabPane';
import { OreCtrl } from '../OreCtrl';
import { OreModel } from '../OreModel';

/** One kind of the contest's records: asks for it each time its tab is chosen, and shows what comes later. */
export abstract class OreRecordPane<S extends Fits<S>> extends BaseTabPane<S> {
  /** One of `ReportType`. */
  protected abstract readonly type: number;

  protected abstract showRecords(): void;

  override onAdded(): void {
    this.observe(OreModel.ins().postUpdateRecord, (type: number) => type === this.type && this.showRecords());
    OreCtrl.ins().sendRecord(this.type);
  }
}
