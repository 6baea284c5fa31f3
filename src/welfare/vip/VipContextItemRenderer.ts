/*
 * Draws one line of what a VIP level brings, with a star before it. VipViewSub splits the level's
 * text at the semicolons and hands each piece over as a string, which TextFlow turns into styled
 * runs.
 */
import type { Parts } from '../../engine';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { onPaper } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 42 },
  imgStar: { is: 'Picture', left: 10, midY: 0, width: 28, height: 28, source: 'kit/star-on' },
  labText: { is: 'Label', ...onPaper.body, left: 48, midY: 0 },
} satisfies Parts;

/** Something that a VIP level brings; a styled line. */
export class VipContextItemRenderer extends BaseItemRender<string, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.ui.labText.runs = TextFlow(this.data);
    ItemRendererEffect.pullDownAuto(this);
  }
}
