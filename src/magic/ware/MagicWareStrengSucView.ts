/*
 * Fills the success window of a ware that has gained a star with the icons, sums and main skill.
 * The model already holds the new state when this runs, so the one before is worked back from it.
 */
import { skillText } from '../../bag/tips/skillText';
import { PathUtil } from '../../framework/util/PathUtil';
import { PropItemInfo } from '../../records/PropItemInfo';
import { RiseView } from '../../ui/reward/RiseView';
import { MagicModel, MagicStarMax } from '../MagicModel';
import { addsAt } from '../wareSteps';
import { stepsOf } from './wareSums';

/** The step before a new star. */
const LAST_STEP = 4;

/** A ware has a new star. */
export class MagicWareStrengSucView extends RiseView {
  override open(no: number): void {
    super.open();
    const ware = MagicModel.ins().getMagicInfoById(no);
    if (!ware?.MagicInfo) return;
    // Star 2 gives an old state of star 1 with four small steps, the one just before the new star.
    // The grade is taken over, as a star doesn't change it.
    const { Star = 1, Grade } = ware.MagicInfo, old = { Grade, Star: Math.min(Star, MagicStarMax) - 1, SmallStarLv: LAST_STEP };
    const icon = (star: number) => Object.assign(PropItemInfo.createCfgItem(ware.ItemNo, 1, false)!, { Star: star });
    const { name, icon: picture, text } = skillText(ware.skillMain);
    this.show({
      title: 'img_js_jiesuan_shengxingchenggong_ysz_png', before: icon(Star - 1), after: icon(Star), steps: stepsOf(addsAt(no, old), addsAt(no, ware.MagicInfo)),
      skill: { name, words: text, ...(picture && { icon: PathUtil.getSkillImgPath(picture) }) },
    });
  }
}
