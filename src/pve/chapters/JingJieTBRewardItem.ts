/*
 * Draws one reward of the section that the model has chosen, dimmed and ticked according to the
 * stars of that section. The reward comes as the item's data, the stars straight from the model.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { ticked } from '../../ui/kit/look';
import { JingJieTBModel } from './JingJieTBModel';

const skin = {
  self: { is: 'Self', width: 96, height: 96 },
  item: { is: 'BasePropItem' },
  imgMask: { is: 'Plate', left: 0, right: 0, top: 0, bottom: 0, colour: 0x1b2047, alpha: 0.3, corner: 12, touchable: false },
  imgGet: { ...ticked, top: 0 },
} satisfies Parts;

/** What passing the section brings. */
export class JingJieTBRewardItem extends BaseItemRender<PropItemInfo, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { item, imgMask, imgGet } = this.ui, model = JingJieTBModel.ins();
    item.data = this.data;
    // Sections count from 1 and the list from 0. A section that is not in the list counts as
    // having no stars, so the reward stays unticked.
    imgMask.visible = imgGet.visible = model.getSectionStarNum(model.sectionInfo.sections[model.section - 1]?.stars) > 1;
  }
}
