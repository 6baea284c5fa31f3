import type { ImmortalAtlas } from '../../../build/types/tables';
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper } from '../../ui/kit/look';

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
  labName: { is: 'Label', ...onPaper.strong, midX: 0, bottom: 6 },
} satisfies Parts;

/** A page of runes: its plate and its name. */
export class ImmortalWenItem extends BaseItemRender<RunePageShow, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgPlate, labName } = this.ui, { id, Info, isActive } = this.data;
    // img_dengshen_shenyin_pai{1..4}_png
    imgPlate.source = `img_dengshen_shenyin_pai${id}_png`;
    imgPlate.greyed = !isActive;
    labName.text = Info.Name;
  }
}
