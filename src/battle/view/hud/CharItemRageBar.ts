/*
 * Draws the rage of a hero as three bars laid over each other: each setter hands its own bar and
 * percentage to show, which remembers the value and sets the width.
 */
import { type Parts, type Picture, Widget } from '../../../engine';
import { full } from '../../../ui/kit/look';

const bar = (tone: number) => ({ is: 'Picture', x: 1, top: 1, bottom: 1, width: 0, source: `kit/hud-rage${tone}` }) as const;

const FightCharacterFurySkin = {
  self: { is: 'Self', width: 104, height: 10, childrenTouchable: false },
  imgTrack: { is: 'Picture', ...full, source: 'kit/hud-track' },
  bar3: bar(3),
  bar2: bar(2),
  bar1: bar(1),
} satisfies Parts;

/** The rage of a hero in three parts. Each is a bar from the left, in percent; the longer ones lie behind. */
export class CharItemRageBar extends Widget<typeof FightCharacterFurySkin> {
  static override skin: object = FightCharacterFurySkin;
  private readonly shown = [0, 0, 0];

  get value() {
    return this.shown[0]!;
  }
  set value(value: number) {
    this.show(0, this.ui.bar1, value);
  }

  get value1() {
    return this.shown[1]!;
  }
  set value1(value: number) {
    this.show(1, this.ui.bar2, value);
  }

  get value2() {
    return this.shown[2]!;
  }
  set value2(value: number) {
    this.show(2, this.ui.bar3, value);
  }

  private show(i: number, bar: Picture, value: number) {
    // An unchanged value is dropped, so setting it in each frame costs no new layout.
    if (this.shown[i] === value) return;
    this.shown[i] = value;
    // One pixel stays free at each end: of 104, 102 are left, so 50 percent gives 51.
    bar.width = ((this.width - 2) * value) / 100;
  }
}
