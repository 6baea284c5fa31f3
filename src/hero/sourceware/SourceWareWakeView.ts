import { AttrSteps } from '../../ui/attr/AttrSteps';
import { RiseView } from '../../ui/reward/RiseView';
import { SourceWareModel } from './SourceWareModel';
import { wareArt } from './SourceWares';

/** A ware has been woken: what it adds to those who will carry it. */
export class SourceWareWakeView extends RiseView {
  override open(s_source_no: number): void {
    super.open();
    const model = SourceWareModel.ins(), ware = model.getOneSourceBySNo(s_source_no);
    if (ware) this.show({ title: 'img_jihuochenggon_ysz_png', after: wareArt(ware), steps: AttrSteps.of(model.attrsOf(ware)) });
  }
}
