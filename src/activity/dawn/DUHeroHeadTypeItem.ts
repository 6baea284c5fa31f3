import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onPicture } from '../../ui/kit/look';

export interface HeadType {
  readonly text: string;
  /** The number of its ground. */
  readonly bg: number;
}

const skin = {
  self: { is: 'Self', width: 72, height: 28 },
  imgBg: { is: 'Picture', ...full },
  labText: { is: 'Label', ...onPicture.note, size: 18, midX: 0, midY: 0 },
} satisfies Parts;

/** Says under a head what a hero is there for. */
export class DUHeroHeadTypeItem extends BaseItemRender<HeadType, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgBg, labText } = this.ui, { text, bg } = this.data;
    // img_yaochihuanjing_shuxing{1..4}_png
    imgBg.source = `img_yaochihuanjing_shuxing${bg}_png`;
    labText.text = text;
  }
}
