import { type Parts, Widget } from '../../engine';

const skin = {
  self: { is: 'Self', width: 620, height: 178 },
  item3: { is: 'Picture', x: 26, y: 26, width: 126, height: 126 },
  btnShare: { is: 'PaperButton', right: 16, bottom: 16, width: 110, height: 56, label: '分享' },
} satisfies Parts;

/** The picture of a badge in the head of its tip, and the way to show it to others. */
export class BadgeTipHead extends Widget<typeof skin> {
  static override skin: object = skin;
}
