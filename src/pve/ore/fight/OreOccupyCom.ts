/*
 * Stacks the comparison of two places, which OreTierCom draws, above one line of explanation.
 */
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { onPicture } from '../../../ui/kit/look';

const skin = {
  self: { is: 'Self', column: { gap: 10, alignX: 'middle' } },
  com: { is: 'OreTierCom' },
  labTip: { is: 'Label', ...onPicture.good, size: 22 },
} satisfies Parts;

/** The player has won a better place: what each of the two is worth. */
export class OreOccupyCom extends BaseItemRender<unknown, typeof skin> {
  static override skin: object = skin;

  /**
   * The s_ pair is the place before the battle and the e_ pair the one after it; all four are
   * numbers, so swapped arguments would compile and reverse the comparison.
   */
  refreshInfo(s_tier_cnt: number, s_area_no: number, e_tier_cnt: number, e_area_no: number): void {
    const { com, labTip } = this.ui;
    com.show({ s_tier_cnt, s_area_no, e_tier_cnt, e_area_no });
    labTip.text = Lang.ORE_UP_RATE_TIPS;
  }
}
