/*
 * Shows what a remoulding has brought: the icons before and after, the skill of the new weapon,
 * and the rise of its score and attributes.
 */
import { PathUtil } from '../../framework/util/PathUtil';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { AttrUtil } from '../../records/AttrUtil';
import { AttrSteps } from '../../ui/attr/AttrSteps';
import { RiseView } from '../../ui/reward/RiseView';
import { iconOf } from '../equip/iconOf';
import { HoTemCnf } from './HoTemCnf';

/** A holy weapon has become rarer, and its skill better. */
export class HeroHolyChaSucView extends RiseView {
  override titNameSource = 'img_gaizaochenggong_ysz_png';

  override open(before: BagItemInfo, arm: BagItemInfo): void {
    super.open();
    const { name, icon, words } = HoTemCnf.skillOf(arm);
    // The score stands above the attributes, and a missing one counts as 0: a rise from 1200 to
    // 1500 gives `now` 1200 and `next` 1500.
    this.show({
      before: iconOf(before), after: iconOf(arm), skill: { name, words, icon: PathUtil.getHolySkill(icon) },
      steps: [
        { key: 'Score', now: before.Appreisal ?? 0, next: arm.Appreisal ?? 0 },
        ...AttrSteps.of(AttrUtil.getPieceAttrs(before), AttrUtil.getPieceAttrs(arm)),
      ],
    });
  }
}
