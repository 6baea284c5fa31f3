import { BitmapLabel, Group, Picture, row, type Visual } from '../../engine';
import { colours } from '../kit/look';
import { Stars } from '../kit/Stars';
import type { ItemMarks } from './itemMarks';

type Font = BitmapLabel['font'];

const look = (colour: number): Font => ({ size: 20, bold: true, colour, edge: 3, edgeColour: colours.line });
/** One set of letters for all icons. */
const plain = look(colours.ink.word);
const enough = look(colours.ink.good);
const short = look(0xff9d92);
const gold = look(colours.wood);

const EDGE = 7;
const LINE = 26;
const STAR = 24;
/** So many are as wide as the icon. */
const MOST_DIGITS = 7;
/** More are written as a number. */
const MOST_STARS = 6;

/** The signs from the lowest to the highest, where two share a corner. */
const ORDER = [
  'imgCenter', 'groupNum', 'starList', 'starNum', 'level', 'grade', 'awake', 'time', 'corner', 'imgAwa',
  'img_left_logo', 'img_logo', 'cornerLeft', 'cornerRight', 'imgTip', 'imgRed',
] as const;
type Mark = (typeof ORDER)[number];

/** The small things on an icon: each is made when an item first needs it, and hidden for those that don't. */
export class IconMarks {
  private readonly made = new Map<Mark, Visual>();

  constructor(private readonly icon: Group) {}

  /** Nothing of one item stays for the next. */
  clear(): void {
    for (const mark of this.made.values()) mark.visible = false;
  }

  /** How many there are; empty for nothing. */
  count(text: string): void {
    this.write(text, plain);
  }

  /** How many there are of those that are needed. Where both have no room, who has enough reads only what it takes. */
  need(held: string, needed: string, isEnough: boolean): void {
    if (isEnough && held.length + needed.length > MOST_DIGITS) this.write(needed, enough);
    else this.write(held, isEnough ? enough : short, `/${needed}`);
  }

  /** Draws the count larger or smaller; it stays in its corner. */
  scaleCount(scale: number): void {
    const group = this.made.get('groupNum');
    if (!group?.visible) return;
    const margin = Math.floor(EDGE / Math.max(1, scale));
    group.scale = scale;
    group.right = margin;
    group.y = this.side - margin - (LINE - 4) * scale;
  }

  show({ stars = 0, darkStars = 0, level = 0, grade, corner, time, awake, spirit }: ItemMarks): void {
    if (stars + darkStars > 0) this.showStars(stars, stars + darkStars);
    if (level > 0) this.text('level', `+${level}`, gold, { right: EDGE, top: 2 });
    if (grade) this.text('grade', grade, plain, { left: EDGE, top: 2 });
    if (awake) this.text('awake', `${awake}s`, gold, { left: EDGE, top: 2 });
    if (time) this.text('time', time, gold, { midX: 0, top: 2 });
    this.picture('corner', corner, { left: 4, top: 4, width: 34, height: 34 });
    this.spirit(!!spirit);
  }

  spirit(on: boolean): void {
    this.picture('imgAwa', on ? 'img_jiaobiao_juexingdi_ysz_png' : undefined, { right: 3, top: 4, width: 28, height: 28 });
  }

  /** A picture on the icon; none hides the one that was there. */
  picture(name: Mark, source: string | undefined, at: Partial<Picture>): void {
    if (source) this.piece(name, () => Object.assign(new Picture(), { touchable: false }, at)).source = source;
    else this.hide(name);
  }

  private get side() {
    return this.icon.width;
  }

  private text(name: Mark, text: string, font: Font, at: Partial<BitmapLabel>) {
    Object.assign(this.piece(name, () => Object.assign(new BitmapLabel(), { font })), at, { text });
  }

  private showStars(reached: number, all: number) {
    const isMany = all > MOST_STARS;
    const stars = this.piece('starList', () => Object.assign(new Stars(), { size: STAR }));
    const y = this.side - STAR - (this.made.get('groupNum')?.visible ? LINE : 4);
    stars.max = isMany ? 1 : all;
    stars.value = isMany ? 1 : reached;
    stars.arrange!.gap = Math.min(-6, (this.side - 8 - all * STAR) / Math.max(1, all - 1));
    Object.assign(stars, { y, midX: isMany ? -12 : 0 });
    if (isMany) this.text('starNum', `${reached}`, gold, { midX: 12, y });
  }

  private write(text: string, font: Font, rest = '') {
    if (!text) return this.hide('groupNum');
    const group = this.piece('groupNum', newCount);
    const [first, second] = [group.at(0) as BitmapLabel, group.at(1) as BitmapLabel | null];
    first.font = font;
    first.text = text;
    if (second) second.text = rest;
    else if (rest) group.add(Object.assign(new BitmapLabel(rest), { font: plain }));
  }

  private hide(name: Mark) {
    const piece = this.made.get(name);
    if (piece) piece.visible = false;
  }

  private piece<T extends Visual>(name: Mark, make: () => T): T {
    let piece = this.made.get(name) as T | undefined;
    if (!piece) {
      const above = ORDER.slice(ORDER.indexOf(name) + 1).find((other) => this.made.has(other));
      piece = this.icon.add(make(), above && this.icon.indexOf(this.made.get(above)!));
      piece.name = name;
      this.made.set(name, piece);
    }
    piece.visible = true;
    return piece;
  }
}

function newCount(): Group {
  const group = new Group();
  group.arrange = row({ gap: 0 });
  group.add(new BitmapLabel());
  return group;
}
