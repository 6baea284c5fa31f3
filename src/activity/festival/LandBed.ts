/*
 * Draws one land of the labour garden, a bed with a plant on it once something has grown. The
 * land's number picks the kind of plant and its stage the picture.
 */
import type { labourtree } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';

const KINDS = 3;

const skin = {
  self: { is: 'Self', width: 210, height: 166, touchable: false, childrenTouchable: false },
  imgBed: { is: 'Picture', left: 0, bottom: 0, width: 210, height: 116, source: 'festival_bed_png' },
  imgPlant: { is: 'Picture', midX: 0, bottom: 34, width: 180, height: 170 },
} satisfies Parts;

/** A piece of land with what grows there. */
export class LandBed extends BaseItemRender<labourtree.Land, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { land_no, grown } = this.data, { imgPlant } = this.ui;
    // Land 5 at stage 2 is of kind (4 % 3) + 1 = 2 and shows festival_plant_2_2_png. Stage 0 has
    // no picture, so the plant is hidden instead.
    imgPlant.visible = grown > 0;
    // festival_plant_{1..3}_{1..4}_png
    if (grown) imgPlant.source = `festival_plant_${((land_no - 1) % KINDS) + 1}_${grown}_png`;
  }
}
