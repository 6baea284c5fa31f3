/*
 * Builds one sentence on how a camp stands to the others and shows it as a tip at the point given.
 * The battle's own isCampRestraint decides who beats whom, so the text follows the rule that is
 * fought by.
 */
import { isCampRestraint } from '../../../battle/sim/skill/Formula';
import type { Point } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { HeroCamp } from '../../../framework/util/constants';
import { StringUtils } from '../../../framework/util/StringUtils';
import { HeroConfigsHelper } from '../../../records/HeroConfigsHelper';
import { PropItemTipsView } from '../../../ui/tips/PropItemTipsView';

const CAMPS = [1, 2, 3, 4, 5, 6];

/** Says which camp is strong against which. */
export class HeroCampView extends PropItemTipsView {
  override open(camp: number | undefined, at: Point): void {
    if (!camp) return this.closeSelf();
    // Each search stops at the first match. Camps count from 1, so a camp found is truthy; the
    // sentence about beating needs both.
    const weaker = CAMPS.find((other) => isCampRestraint(camp, other)), stronger = CAMPS.find((other) => isCampRestraint(other, camp));
    const name = (no: number) => Lang.HERO_CAMP_NAME2[no - 1] ?? HeroConfigsHelper.getCampName(no);
    const alone = camp === HeroCamp.LINKED ? Lang.HERO_CAMP_LINKED : Lang.HERO_CAMP_EVEN;
    super.open(0, at, weaker && stronger
      ? StringUtils.format(Lang.HERO_CAMP_BEATS, name(camp), name(weaker), name(stronger))
      : StringUtils.format(alone, name(camp)));
  }
}
