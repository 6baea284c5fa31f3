import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 84, height: 84, childrenTouchable: false },
  imgFrame: { is: 'Picture', ...full, source: 'img_yingxiong_goldframe_png' },
  imgEmpty: { is: 'Picture', midX: 0, midY: 0, width: 60, height: 60 },
  imgRed: { is: 'RedDot' },
} satisfies Parts;

/** A place for something that a hero wears. */
export class HeroDetialEquipItem extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.ui.imgEmpty.source = `hero_equip_empty${this.itemIndex}_png`;
  }
}
