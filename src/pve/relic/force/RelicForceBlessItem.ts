/*
 * Offers one skill for bless points and sends the purchase. The row holds just a number: its entry
 * in MagicBlessSkills gives the price and the SkillNo, which leads to name and text in
 * HeroSkillDes. Known skills and points left are read from RelicModel when the data is set.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { onPaper, rowBack, small } from '../../../ui/kit/look';
import { RelicCtrl } from '../RelicCtrl';
import { RelicModel } from '../RelicModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 108 },
  imgBack: rowBack,
  icon: { is: 'RelicYHSkillItem', left: 16, midY: 0 },
  labName: { is: 'Label', ...onPaper.strong, left: 106, top: 16 },
  labDesc: { is: 'Label', ...onPaper.note, size: 20, left: 106, top: 52, width: 330, lineGap: 2 },
  btnLearn: { is: 'GreenButton', ...small, right: 16, midY: 0 },
  imgKnown: { is: 'Badge', right: 44, midY: 0, colour: 'green', text: '已领悟' },
} satisfies Parts;

/** A skill of the relic force by its number, and the points that it costs. */
export class RelicForceBlessItem extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnLearn, () => RelicCtrl.ins().sendMagicBuy(this.data));
  }

  protected override dataChanged(): void {
    const { icon, labName, labDesc, btnLearn, imgKnown } = this.ui, { data: id } = this, { magicList, blessPoint } = RelicModel.ins();
    // A number that MagicBlessSkills lacks throws here, whereas a missing description only leaves
    // name and text empty.
    const { SkillNo, Point } = Conf.MagicBlessSkills[id]!, { SkillName = '', SkillLv = [] } = Conf.HeroSkillDes[SkillNo] ?? {};
    icon.data = { id };
    labName.text = SkillName;
    labDesc.text = SkillLv[0]?.SkillDepict ?? '';
    // Button and badge share the right edge; both hang on magicList, so one of them shows and
    // never both.
    btnLearn.visible = !magicList.includes(id);
    btnLearn.label = StringUtils.format(Lang.RELIC_FORCE_LEARN, Point);
    // With 3 points left, a price of 3 enables the button and marks it red, a price of 4 does
    // neither.
    btnLearn.enabled = btnLearn.red = blessPoint >= Point;
    imgKnown.visible = magicList.includes(id);
  }
}
