/*
 * Draws one ware as a square tile with its rarity background, a mark for copies, a mark for those
 * in use, and a red dot. dataChanged sets everything that depends on the ware, while the two red
 * events redo the dot alone. The frame around a chosen tile comes from the skin's selected state.
 */
import type { Parts } from '../../engine';
import { BagHelp } from '../../bag/BagHelp';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { SourceWareModel } from './SourceWareModel';
import { isAwake, isInUse, kindOf, type Ware, wareArt } from './SourceWares';

const skin = {
  self: { is: 'Self', width: 108, height: 122, childrenTouchable: false },
  imgBack: { is: 'Picture', x: 4, y: 4, width: 100, height: 100 },
  imgWare: { is: 'Picture', x: 14, y: 12, width: 80, height: 80 },
  imgChosen: { is: 'Picture', width: 108, height: 108, source: 'kit/chosen', visible: false, in: { selected: { visible: true } } },
  badgeCopy: { is: 'Badge', left: -2, top: -4, scale: 0.8, text: '镜像', colour: 'purple' },
  badgeUse: { is: 'Badge', midX: 0, bottom: 0, scale: 0.85, text: '使用中', colour: 'green' },
  imgRed: { is: 'RedDot', top: 0 },
} satisfies Parts<'selected'>;

/** A ware among others; one that sleeps is grey. */
export class SourceWareTile extends BaseItemRender<Ware, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const model = SourceWareModel.ins();
    this.refreshOn(this.showRed, model.postSourceTabRed, model.postSourceWearUseRed);
  }

  protected override dataChanged(): void {
    const { imgBack, imgWare, badgeCopy, badgeUse } = this.ui, { data } = this;
    imgBack.source = BagHelp.getSourceBackImg(kindOf(data).Rare) ?? null;
    imgWare.source = wareArt(data);
    imgBack.greyed = imgWare.greyed = !isAwake(data);
    badgeCopy.visible = !!data.is_copy;
    badgeUse.visible = isInUse(data);
    // New data can mean another ware, so the dot is worked out here too and not only when a red
    // event comes.
    this.showRed();
  }

  private showRed() {
    // One of the two slots is enough for the dot, and both are asked for this ware's own number,
    // so a red ware does not light its neighbours.
    this.ui.imgRed.visible = [1, 2].some((slot) => SourceWareModel.ins().getRedPoint(slot, this.data.s_source_no));
  }
}
