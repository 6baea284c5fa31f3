import type { Parts } from '../../../engine';
import { onInk, onPicture } from '../../../ui/kit/look';
import { PeakItemBase } from '../PeakItemBase';

/** So many battles win a match. */
const ENOUGH = 5;
const WIDTH = 200;
/** The label stands over the middle, or over a side. */
const ASIDE = 51;
const count = { is: 'Label', ...onInk.title, letterGap: 0, size: 36, top: 8, width: 70, alignX: 'middle' } as const;

const skin = {
  self: { is: 'Self', width: WIDTH, height: 60, touchable: false },
  imgBack: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/tip' },
  lblLeft: { ...count, left: 14 },
  lblColon: { is: 'Label', ...onInk.strong, size: 30, midX: 0, top: 9, text: ':' },
  lblRight: { ...count, right: 14 },
  gpLabel: { is: 'Group', midX: 0, top: -32, visible: false, parts: { lblLabel: { is: 'Label', ...onPicture.strong, colour: 0xffe492 } } },
} satisfies Parts;

/** How many battles of a match either side has won, and when the next one may decide it. */
export class PeakFightPoint extends PeakItemBase<unknown, typeof skin> {
  static override skin: object = skin;

  setData(left: number, right: number, withLabel = true): void {
    const { lblLeft, lblRight, gpLabel, lblLabel } = this.ui, most = Math.max(left, right), isWon = most >= ENOUGH;
    lblLeft.text = `${left}`;
    lblRight.text = `${right}`;
    gpLabel.visible = withLabel && most >= ENOUGH - 1;
    lblLabel.text = isWon ? '胜利!!' : '赛点!!';
    gpLabel.midX = left === right && !isWon ? 0 : left === most ? -ASIDE : ASIDE;
  }
}
