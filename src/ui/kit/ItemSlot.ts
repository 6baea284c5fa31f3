import { clamp, type Parts, type Picture, Widget } from '../../engine';
import { colours, full, onPicture } from './look';

const ranks = ['slot', 'rank-green', 'rank-blue', 'rank-purple', 'rank-orange', 'rank-red', 'rank-pink', 'rank-gold', 'rank-rainbow'];

/** Red that can be read on every rank. */
const SHORT = 0xff9d92;

const skin = {
  self: { is: 'Self', width: 104, height: 104 },
  imgRank: { is: 'Picture', ...full, source: 'kit/slot' },
  imgIcon: { is: 'Picture', left: 10, right: 10, top: 10, bottom: 10 },
  labNum: { is: 'Label', ...onPicture.strong, size: 22, edge: 3, right: 10, bottom: 6 },
  imgChosen: { is: 'Picture', left: -6, right: -6, top: -6, bottom: -6, source: 'kit/chosen', visible: false, touchable: false },
  imgRed: { is: 'RedDot' },
} satisfies Parts;

/** A field for one thing: its picture on the colour of its rank, and how many there are. */
export class ItemSlot extends Widget<typeof skin> {
  static override skin: object = skin;
  private step = 0;

  /** 0 for an empty field, then green, blue, purple, orange, red, pink, gold, rainbow. */
  get rank() {
    return this.step;
  }
  set rank(value: number) {
    this.step = value;
    this.ui.imgRank.source = `kit/${ranks[clamp(value, 0, ranks.length - 1)]}`;
  }

  get icon() {
    return this.ui.imgIcon.source;
  }
  set icon(value: Picture['source']) {
    this.ui.imgIcon.source = value;
  }

  get amount() {
    return this.ui.labNum.text;
  }
  set amount(value: string | number) {
    this.ui.labNum.text = `${value}`;
  }

  /** Are there too few? The number is red then. */
  get short(): boolean {
    return this.ui.labNum.colour === SHORT;
  }
  set short(value: boolean) {
    this.ui.labNum.colour = value ? SHORT : colours.ink.word;
  }

  get chosen(): boolean {
    return this.ui.imgChosen.visible;
  }
  set chosen(value: boolean) {
    this.ui.imgChosen.visible = value;
  }

  get red(): boolean {
    return this.ui.imgRed.visible;
  }
  set red(value: boolean) {
    this.ui.imgRed.visible = value;
  }
}
