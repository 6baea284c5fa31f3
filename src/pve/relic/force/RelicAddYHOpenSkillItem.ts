import { Vopen } from '../../../framework/view/ViewMgr';
import { RelicAddYHSkillItem } from './RelicAddYHSkillItem';

/** The same, and a tap on an empty place leads to all skills. */
export class RelicAddYHOpenSkillItem extends RelicAddYHSkillItem {
  protected override tapped(): void {
    super.tapped();
    if (this.common.addImg.visible) Vopen('RelicForceYHSkillView');
  }
}
