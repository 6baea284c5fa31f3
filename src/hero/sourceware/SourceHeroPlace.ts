import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { HeroItemInfo } from '../../records/HeroItemInfo';

const skin = {
  self: { is: 'Self', width: 96, height: 96, childrenTouchable: false },
  imgBack: { is: 'Picture', width: 96, height: 96, source: 'kit/row-ink' },
  imgAdd: { is: 'Picture', midX: 0, midY: 0, source: 'kit/plus' },
  head: { is: 'AvatarItemView' },
  imgOff: { is: 'Picture', right: -6, bottom: -6, width: 32, height: 32, source: 'kit/minus' },
} satisfies Parts;

/** A place for a hero: a tap on a taken one lets him lay the ware down. */
export class SourceHeroPlace extends BaseItemRender<HeroItemInfo | null, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { head, imgAdd, imgOff } = this.ui, isTaken = !!this.data;
    head.data = this.data;
    head.visible = imgOff.visible = isTaken;
    imgAdd.visible = !isTaken;
  }
}
