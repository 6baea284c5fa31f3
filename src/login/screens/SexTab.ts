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

/** By his or her number: as one of the two, and as the chosen one. */
const pictures: Readonly<Record<number, readonly [string, string]>> = {
  1: ['icon_denglu_xingbie_12_png', 'icon_denglu_xingbie_1_png'],
  0: ['icon_denglu_xingbie_22_png', 'icon_denglu_xingbie_2_png'],
};

/** Chooses who the player will be. */
export class SexTab extends BaseItemRender<Sex, typeof skin> {
  static override skin: object = skin;
  static readonly pictures = Object.values(pictures).flat();

  protected override dataChanged(): void {
    this.ui.labName.text = this.data.name;
    this.invalidateState();
  }

  protected override invalidateState(): void {
    this.ui.imgHead.source = pictures[this.data.index]![this.selected ? 1 : 0];
    this.ui.labName.colour = this.selected ? 0xffe492 : 0xc9c5e6;
  }
}
