/*
 * Shows a weapon before and after refining, with its score first and then the attributes that
 * AttrSteps pairs up.
 */
import type { BagItemInfo } from '../../records/BagItemInfo';
import { AttrUtil } from '../../records/AttrUtil';
import { AttrSteps } from '../../ui/attr/AttrSteps';
import { RiseView } from '../../ui/reward/RiseView';
import { iconOf } from '../equip/iconOf';

/** A holy weapon was refined. */
export class HolyRefineSucView extends RiseView {
  override titNameSource = 'img_jinglianchenggong_ysz_png';

  /**
   * `before` has to be a copy from before the refining, or both sides would show the same values.
   */
  override open(before: BagItemInfo, arm: BagItemInfo): void {
    super.open();
    this.show({
      before: iconOf(before), after: iconOf(arm),
      steps: [
        { key: 'Score', now: before.Appreisal ?? 0, next: arm.Appreisal ?? 0 },
        ...AttrSteps.of(AttrUtil.getPieceAttrs(before), AttrUtil.getPieceAttrs(arm)),
      ],
    });
  }
}
