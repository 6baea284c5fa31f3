/*
 * Fills the general success window for a badge that was just woken or has gained a star. The
 * attribute steps run from the record's oldAttr to its present attributes, so the record must
 * already be updated when this opens.
 */
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { AttrSteps } from '../../ui/attr/AttrSteps';
import { RiseView } from '../../ui/reward/RiseView';
import type { BadgeInfo } from './BadgeInfo';

const WOKEN = 0;

/** A badge has woken (0), or has a star more (2). */
export class BadgeUpSuccessView extends RiseView {
  override open(info: BadgeInfo, what = WOKEN): void {
    super.open();
    // Any value other than 0 is shown as a gained star.
    const { cfg: { Name }, star, icon, oldAttr, data, getStarCfg } = info, isNew = what === WOKEN;
    this.show({
      title: isNew ? 'img_js_jihuochenggon_ysz_png' : 'img_js_shengxingchenggong_ysz_png',
      after: icon,
      steps: AttrSteps.of(oldAttr, data?.attr_info),
      skill: {
        name: `${Name}　${StringUtils.format(Lang.BADGE_STAR_NUM, star)}`,
        words: StringUtils.format(getStarCfg[star]?.Info ?? '', ColorUtil.NEW_COMMON_DARK),
      },
    });
  }
}
