import { type Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPicture } from '../../ui/kit/look';

/** One of the two who can be played: 1 he, 0 she. */
export interface Sex {
  index: number;
  name: string;
}

const skin = {
  self: { is: 'Self', width: 150, height: 172 },
  imgHead: { is: 'Picture', midX: 0, top: 0, width: 140, height: 140 },
  labName: { is: 'Label', ...onPicture.strong, midX: 0, bottom: 0 },
} satisfies Parts;

/** Chooses who the player will be. */
export class SexTab extends BaseItemRender<Sex, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.ui.labName.text = this.data.name;
    this.invalidateState();
  }

  protected override invalidateState(): void {
    const n = this.data.index === 1 ? 1 : 2;
    this.ui.imgHead.source = `icon_denglu_xingbie_${n}${this.selected ? '' : 2}_png`;
    this.ui.labName.colour = this.selected ? 0xffe492 : 0xc9c5e6;
  }
}
