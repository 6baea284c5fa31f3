import { Vclose } from '../../framework/view/ViewMgr';
import { EquipRenderer } from '../equip/EquipRenderer';
import type { Candidate } from '../equip/EquipReplaceView';
import { SourceWareCtrl } from './SourceWareCtrl';

export interface ChipCandidate extends Candidate {
  /** The ware for which it is offered. */
  s_source_no: number;
}

/** A chip that could go into a ware. */
export class SourceChipRow extends EquipRenderer {
  protected override putOn(): void {
    SourceWareCtrl.ins().sendWearChip((this.candidate as ChipCandidate).s_source_no, [this.data.Id]);
  }

  protected override closePicker(): void {
    Vclose('SourceChipReplaceView');
  }
}
