/*
 * Shows one buff as a picture with two small texts, which stay empty where a number would tell
 * nothing.
 */
import { type Parts, Widget } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { PathUtil } from '../../../framework/util/PathUtil';
import { onPicture } from '../../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 50, height: 46 },
  imgBuff: { is: 'Picture', midX: 0, top: 0, width: 44, height: 44 },
  labCount: { is: 'Label', ...onPicture.strong, size: 18, right: 0, top: -4 },
  labLeft: { is: 'Label', ...onPicture.note, size: 18, colour: 0xfdc44a, midX: 0, bottom: -3 },
} satisfies Parts;

/** A buff: how many of it there are, and the seconds that it stays. */
export class FightBuffIcon extends Widget<typeof skin> {
  static override skin: object = skin;

  show(id: number, count: number, leftMs: number): void {
    const { imgBuff, labCount, labLeft } = this.ui;
    imgBuff.source = PathUtil.getBuffIcon(Conf.BuffData[id]?.ShowConf);
    // A single buff gets no number; from two on the count is written.
    labCount.text = count > 1 ? `${count}` : '';
    // Rounded up, so 1200 ms show 2 and the last 300 ms still show 1. Zero or less shows nothing.
    labLeft.text = leftMs > 0 ? `${Math.ceil(leftMs / 1000)}` : '';
  }
}
