import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { JingJieTBModel } from './JingJieTBModel';

const skin = {
  self: { is: 'Self', width: 96, height: 96 },
  item: { is: 'BasePropItem' },
  imgMask: { is: 'Plate', left: 0, right: 0, top: 0, bottom: 0, colour: 0x1b2047, alpha: 0.55, corner: 12, touchable: false },
  imgGet: { is: 'Picture', midX: 0, midY: 0, width: 52, height: 52, source: 'kit/check-on', touchable: false },
} satisfies Parts;

/** What passing the section brings. */
export class JingJieTBRewardItem extends BaseItemRender<PropItemInfo, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { item, imgMask, imgGet } = this.ui, model = JingJieTBModel.ins();
    item.data = this.data;
    imgMask.visible = imgGet.visible = model.getSectionStarNum(model.sectionInfo.sections[model.section - 1]?.stars) > 1;
  }
}
