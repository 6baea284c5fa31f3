/*
 * Shows one rarity as a row with a rank picture, a name picture and a check box. The row doesn't
 * keep the choice itself: a change of the box is sent through MYZLModel as RARE_CHOOSE, and the
 * listener there updates its own list.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { rowBack } from '../../ui/kit/look';
import { MYZLModel } from './MYZLModel';

export interface RareChoice {
  rare: number;
  isChosen: boolean;
}

const skin = {
  self: { is: 'Self', width: 500, height: 76 },
  imgBack: rowBack,
  imgRank: { is: 'Picture', left: 28, midY: 0, width: 48, height: 48 },
  imgName: { is: 'Picture', left: 96, midY: 0, height: 44 },
  check: { is: 'Check', right: 28, midY: 0 },
} satisfies Parts;

/** A rarity that one press may choose. */
export class MYZLUpGradeChooseItem extends BaseItemRender<RareChoice, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // Sends the rarity without the state of the box, so the listener has to flip membership, and
    // each change must arrive exactly once.
    this.addEUIEvent(this.ui.check, 'change', () => MYZLModel.ins().dispatch('RARE_CHOOSE', this.data.rare));
  }

  protected override dataChanged(): void {
    const { imgRank, imgName, check } = this.ui;
    const { rare, isChosen } = this.data;
    // img_dunwei_{1,3,5,7,9}_png img_sxcc_rare_{1,3,5,7,9}_png
    imgRank.source = `img_dunwei_${rare - 1}_png`;
    // Picture numbers are one below the rarity: rarity 4 uses img_sxcc_rare_3_png.
    imgName.source = `img_sxcc_rare_${rare - 1}_png`;
    check.selected = isChosen;
  }
}
