/*
 * Draws one place for a hero on a ware, either taken or free. A hero brings up the head and the
 * minus sign, and none brings up the plus. The cell sends nothing itself, so what a tap does is up
 * to its owner.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { SourceWareModel } from './SourceWareModel';

const skin = {
  self: { is: 'Self', width: 96, height: 96, childrenTouchable: false },
  imgBack: { is: 'Picture', width: 96, height: 96, source: 'kit/row-ink' },
  imgAdd: { is: 'Picture', midX: 0, midY: 0, source: 'kit/plus' },
  head: { is: 'AvatarItemView' },
  imgOff: { is: 'Picture', right: -6, bottom: -6, width: 32, height: 32, source: 'kit/minus' },
  imgRed: { is: 'RedDot' },
} satisfies Parts;

/**
 * A null hero means a free place; the ware's number is still needed then, for the red dot.
 */
interface HeroPlace {
  s_source_no: number;
  hero: HeroItemInfo | null;
}

/** A place for a hero: a tap on a taken one lets him lay the ware down. */
export class SourceHeroPlace extends BaseItemRender<HeroPlace, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.refreshOn(this.showRed, SourceWareModel.ins().postSourceHeroRed);
  }

  protected override dataChanged(): void {
    const { head, imgAdd, imgOff } = this.ui, { hero } = this.data;
    head.data = hero;
    head.visible = imgOff.visible = !!hero;
    imgAdd.visible = !hero;
    this.showRed();
  }

  private showRed() {
    const { hero, s_source_no } = this.data;
    // A taken place shows no dot whatever the model says, as the dot belongs to a place that can
    // still be filled.
    this.ui.imgRed.visible = !hero && SourceWareModel.ins().getRedPoint(3, s_source_no);
  }
}
