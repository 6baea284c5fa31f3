/*
 * Finds the longest frame while a list of 1000 rows opens in a scroller and a finger throws it.
 * `prepare` loads fonts, makes the things and shows some buttons first, so that this work stays
 * out of the figure. It also switches off the browser's frames; from then on `measure` alone moves
 * the game on, one timed frame after the other. The switch is never undone, so each measurement
 * needs a page of its own.
 */
import { Button, column, frames, ImageTexture, List, loadGameFont, Row, Scroller, stage, touches, type Parts } from '../../src/engine';
import { startScreen } from '../../src/engine/browser';
import { stopwatch, type Bench } from './figures';

/**
 * No more than 1000: `things` picks the third sign of a name by `i / 100` out of ten, and further
 * names would end in `undefined`.
 */
const COUNT = 1000;
/**
 * `picture` sets hues four degrees apart, so 90 icons go once round the circle, from 0 to 356,
 * without a repeat.
 */
const ICONS = 90;
/** Two dots for each pixel of the stage. */
const SIDE = 192;

interface Thing {
  name: string;
  level: number;
  amount: number;
  icon: ImageTexture;
}

const ThingSkin = {
  self: { is: 'Self', width: 640, height: 104 },
  plate: { is: 'Plate', left: 0, right: 0, top: 0, bottom: 0, colour: 0xf2e2bd, edge: 2, edgeColour: 0xcfae74, corner: 14 },
  icon: { is: 'Picture', x: 12, y: 8, width: 88, height: 88 },
  name: { is: 'Label', x: 118, y: 16, size: 26, bold: true, colour: 0x5a4534 },
  level: { is: 'Label', x: 118, y: 58, size: 22, colour: 0x6e5a42 },
  amount: { is: 'Label', right: 20, midY: 0, size: 26, bold: true, colour: 0x1e7e03 },
} satisfies Parts;

class ThingRow extends Row<Thing, typeof ThingSkin> {
  static override skin = ThingSkin;

  /**
   * Sets every part that depends on the thing, so a row given another one shows nothing of the
   * former.
   */
  protected override dataChanged() {
    const { name, level, amount, icon } = this.data;
    this.ui.icon.source = icon;
    this.ui.name.text = name;
    this.ui.level.text = `等级 ${level}`;
    this.ui.amount.text = `×${amount}`;
  }
}

async function picture(i: number) {
  const canvas = new OffscreenCanvas(SIDE, SIDE);
  const context = canvas.getContext('2d')!;
  context.fillStyle = `hsl(${i * 4} 70% 50%)`;
  context.fillRect(8, 8, SIDE - 16, SIDE - 16);
  return new ImageTexture(SIDE, SIDE, await createImageBitmap(canvas));
}

const first = [...'青赤金紫碧玄白苍墨翠'];
const second = [...'云霜焰星雷雪风月潮岩'];
const third = [...'剑刀弓杖扇甲靴冠佩符'];

async function things(): Promise<Thing[]> {
  const icons = await Promise.all(Array.from({ length: ICONS }, (_, i) => picture(i)));
  // Thing 234 is called 碧星弓, from places 4, 3 and 2, and has level 79, amount 3658 and icon 54.
  return Array.from({ length: COUNT }, (_, i) => ({
    name: `${first[i % 10]}${second[Math.floor(i / 10) % 10]}${third[Math.floor(i / 100)]}`,
    level: 1 + ((i * 7) % 120),
    amount: (i * 37) % 5000,
    icon: icons[i % ICONS]!,
  }));
}

/**
 * Works only until `prepare` replaces `requestAnimationFrame`; after that this promise would never
 * resolve.
 */
const nextFrame = () => new Promise((done) => requestAnimationFrame(done));

/** The game has shown other widgets already, but never a list. From now on frames run by hand. */
async function prepare() {
  const screen = await startScreen({ fonts: '/font/' });
  await screen.fonts;
  await loadGameFont();
  const items = await things();
  for (let i = 0; i < 10; i++) {
    const button = stage.add(new Button());
    Object.assign(button, { label: `招募 ${i}`, icon: items[i]!.icon, y: i * 80 });
    await nextFrame();
  }
  window.requestAnimationFrame = () => 0;
  return items;
}

function open(items: Thing[]) {
  const scroller = new Scroller();
  Object.assign(scroller, { x: 40, y: 100, width: 640, height: 1100 });
  const list = new List<Thing>();
  list.arrange = column({ gap: 8 });
  list.rowClass = ThingRow;
  list.rows.replaceAll(items);
  scroller.view = list;
  stage.add(scroller);
}

/** The longest frame while the list opens and is thrown. */
export const bench: Bench<'list.open'> = {
  figures: { 'list.open': { unit: 'ms', reach: 16, aim: 6 } },
  pages: 5,
  async measure() {
    const items = await prepare();
    const timeOf = await stopwatch();
    let longest = 0;
    // `before` runs inside the timed call, so opening the list or moving the finger counts towards
    // the frame it causes.
    const frame = async (before = () => {}) => {
      const ms = await timeOf(() => {
        before();
        frames.frame(1000 / 60);
      });
      longest = Math.max(longest, ms);
    };
    await frame(() => open(items));
    await frame(() => touches.down(0, 360, 1000));
    // Eight moves, from 1000 down to 300, one for each frame; the finger then lifts at 200.
    for (let y = 1000; y > 200; y -= 100) await frame(() => touches.move(0, 360, y));
    await frame(() => touches.up(0, 360, 200));
    // Twenty more frames, a third of a second, take in what the list still does after the finger
    // has gone.
    for (let i = 0; i < 20; i++) await frame();
    return { 'list.open': longest };
  },
};
