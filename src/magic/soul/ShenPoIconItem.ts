/*
 * Puts a core into the frame and the background of its rarity and hands its elements on to the
 * icon inside. Taps on that icon are switched off, so it opens no tips by itself.
 */
import { BagModel } from '../../bag/BagModel';
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full } from '../../ui/kit/look';
import type { Slots } from './ShenPoIcon';

/** A core by itself. */
export interface Core {
  rare?: number;
  pinfo?: Slots;
}

const skin = {
  self: { is: 'Self', width: 120, height: 120, childrenTouchable: false },
  imgBack: { is: 'Picture', left: 4, right: 4, top: 4, bottom: 4 },
  imgFrame: { is: 'Picture', ...full },
  core: { is: 'ShenPoIcon', midX: 0, midY: 0, scale: 0.62 },
} satisfies Parts;

/** The core of a soul disk in the frame of its rarity. */
export class ShenPoIconItem extends BaseItemRender<Core, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgFrame, imgBack, core } = this.ui;
    const { rare = 1, pinfo = [] } = this.data;
    // com_item_rare_{4,6,8,10}_png
    imgFrame.source = `com_item_rare_${rare}_png`;
    imgBack.source = BagModel.ins().getRarityBg(rare);
    // The list is passed even when empty: ShenPoIcon looks into HeroModel only if pinfo is
    // missing, so a core without slots shows no elements.
    core.data = { pinfo, isclick: false };
  }
}
