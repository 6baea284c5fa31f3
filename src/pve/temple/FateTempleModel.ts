import type { fatetemple } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';

/** The fate temples. */
export class FateTempleModel extends BaseModel {
  /** Tells whoever shows the boxes what was in them. */
  boxesOpened(opened: fatetemple.S2c_open_boxes): void {
    this.dispatch('FATETEMPLE_BOXS_OPEN_SUC', opened);
  }
}
