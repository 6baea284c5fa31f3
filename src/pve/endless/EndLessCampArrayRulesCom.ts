/*
 * Shows a strip that tells how many heroes of the wanted camps are in the line-up, and colours it
 * by whether they suffice. It counts nothing itself: the caller passes the numbers in and has to
 * call updateView again after each change.
 */
import { type Parts, Widget } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import { full, onInk } from '../../ui/kit/look';
import type { ArrayDisplay } from '../../hero/formation/ArrayDisplay';

const skin = {
  self: { is: 'Self', height: 50, touchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/tip', alpha: 0.86 },
  labRule: { is: 'Label', ...onInk.body, left: 22, right: 22, midY: -1 },
} satisfies Parts;

/** Says whose heroes a layer wants, and how many of them are there. */
export class EndLessCampArrayRulesCom extends Widget<typeof skin> {
  static override skin: object = skin;

  updateView(_display: ArrayDisplay, camps: readonly number[], wanted: number, count: number): void {
    // A layer that wants 0 heroes has no rule, and the strip is hidden.
    this.visible = wanted > 0;
    // Reaching the number is enough: 3 of 3 is green, 2 of 3 is red.
    const colour = count >= wanted ? ColorUtil.DARK_COMMON_GREEN : ColorUtil.DARK_COMMON_RED;
    const names = camps.map((camp) => HeroConfigsHelper.getCampName(camp)).join('、');
    // The order of the arguments is bound to the places in the text, and wanted fills two of them.
    this.ui.labRule.runs = TextFlow(StringUtils.format(Lang.CAMPENDLESS_ARRAY_TIPS2, count, wanted, wanted, names, colour));
  }
}
