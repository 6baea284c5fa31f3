import { type Parts, Widget } from '../../engine';
import { full, onInk } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 250, height: 56, anchorY: 56, touchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/tip' },
  labText: { is: 'Label', ...onInk.note, midX: 0, midY: -1, text: '点这里按阵营筛选' },
} satisfies Parts;

/** A small bubble that tells new players what the camps are for. */
export class ArrayBubble extends Widget<typeof skin> {
  static override skin: object = skin;
}
