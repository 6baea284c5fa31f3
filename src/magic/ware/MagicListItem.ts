/*
 * Shows a ware as an icon with its name and level, the name being styled by the rarity of the line
 * reached.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { MagicWareInfo } from '../MagicWareInfo';
import { onPaper, rowBack } from '../../ui/kit/look';
import { nameOfWare } from './MagicWareItemWithName';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 124 },
  imgBack: rowBack,
  item: { is: 'MagicItem', left: 16, midY: 0 },
  labName: { is: 'Label', ...onPaper.heading, left: 140, top: 24 },
  labGrade: { is: 'Label', ...onPaper.body, left: 140, bottom: 22 },
} satisfies Parts<'selected'>;

/** A magic ware, with its name and its level. */
export class MagicListItem extends BaseItemRender<MagicWareInfo, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { item, labName, labGrade } = this.ui, { data } = this;
    // The icon must get its data first, because getLinesRare on the next line reads it from there.
    item.data = data;
    Object.assign(labName, nameOfWare(data, item.getLinesRare()));
    // An active ware without a recorded level is shown at level 1.
    labGrade.text = data.isAct ? `${data.MagicInfo?.Grade ?? 1}级` : '未激活';
  }
}
