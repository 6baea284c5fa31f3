import type { ImmortalAtlas } from '../../../build/types/tables';
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';

/** A page of runes as the lists show it. */
export interface RunePageShow {
  id: number;
  Info: ImmortalAtlas;
  isActive: boolean;
}

const skin = {
  self: { is: 'Self', width: 136, height: 176, childrenTouchable: false },
  imgSell: { is: 'Picture', left: -8, right: -8, top: -8, bottom: -8, source: 'kit/chosen', visible: false },
  imgPlate: { is: 'Picture', midX: 0, top: 0, width: 136, height: 136 },
  imgName: { is: 'Picture', midX: 0, bottom: 0, height: 40, width: 100 },
} satisfies Parts;

/** A page of runes: its plate and its name. */
export class ImmortalWenItem extends BaseItemRender<RunePageShow, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgPlate, imgName } = this.ui, { id, isActive } = this.data;
    // img_dengshen_shenyin_pai{1..4}_png
    imgPlate.source = `img_dengshen_shenyin_pai${id}_png`;
    imgPlate.greyed = !isActive;
    imgName.source = `img_dengshen_shenyin_${id}_png`;
  }
}
