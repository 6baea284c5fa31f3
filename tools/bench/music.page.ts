/*
 * Measures the script time of one frame of the music game while its area is full of notes.
 * `measure` starts the screen, then puts in tiny art, empty draw calls and tables made here, and
 * only then sets up the game. It moves the frames by hand: first untimed until the notes have
 * piled up, then in timed rounds, whose median is the figure.
 */
import { frames, Group, ImageTexture, pictures, stage } from '../../src/engine';
import { startScreen } from '../../src/engine/browser';
import { bitmapFonts } from '../../src/engine/text/BitmapFont';
import { MusicGameCore } from '../../src/activity/music/MusicGameCore';
import { Conf } from '../../src/framework/config/Conf';
import { type Bench, median, scriptTime } from './figures';

const FRAME = 1000 / 60;
/** A note follows the one before it in its column. */
const GroupCd = 14 * FRAME;
/**
 * 300 frames are five seconds of game time.
 */
const UNTIL_FULL = 300;
const ROUNDS = 15;
const FRAMES = 100;

const group = { RandomCnt: [5, 5], AddScope: [1, 5], ReduceScope: [1, 5], BombRate: -1, DoubleRate: -1, AddWeight: 2, ReduceWeight: 1 };
const play = { GameTime: 60, GroupCd, BombCnt: 0, DoubleCnt: 0, Bubble: 1, GroupNo: Array.from({ length: 1000 }, () => group) };

async function art() {
  const canvas = new OffscreenCanvas(8, 8);
  canvas.getContext('2d')!.fillRect(0, 0, 8, 8);
  const texture = new ImageTexture(8, 8, await createImageBitmap(canvas));
  const letter = { x: 0, y: 0, width: 8, height: 8, offsetX: 0, offsetY: 0, step: 8 };
  // Every picture is the same small texture, at hand at once, so no loading gets into the figure.
  pictures.find = () => texture;
  bitmapFonts.find = () => ({ texture, lineHeight: 8, letters: new Map([...'-12345'].map((one) => [one, letter])) });
}

/** Without a graphics card, drawing would take longer than all else. */
function drawNothing() {
  // Changed on the prototype, so it also reaches the context of a screen that has already started.
  const gl = WebGL2RenderingContext.prototype as unknown as Record<string, unknown>;
  for (const name of ['drawElements', 'drawArrays', 'drawElementsInstanced', 'clear']) gl[name] = () => {};
}

/** The music game while notes fall one after the other in all columns. */
export const bench: Bench<'music.frame'> = {
  figures: { 'music.frame': { unit: 'ms', reach: 2, aim: 0.5 } },
  async measure() {
    await startScreen();
    await art();
    drawNothing();
    window.requestAnimationFrame = () => 0;
    // Both tables hold only row 1, the number that `core.init` gets.
    Object.assign(Conf, { LinkActBubbleTapPlay: { 1: play }, LinkActBubbleTapBubble: { 1: {} } });
    const area = stage.add(Object.assign(new Group(), { width: 720, height: 1280 })), core = MusicGameCore.ins();
    core.init(1, area, () => {}, () => {});
    core.start();
    const run = (count: number) => {
      for (let i = 0; i < count; i++) frames.frame(FRAME);
    };
    run(UNTIL_FULL);
    // With too few notes the frames would look cheaper than they are, so the bench stops instead
    // of answering.
    if (area.count < 50) throw new Error(`Only ${area.count} notes fall`);
    const spent: number[] = [];
    for (let i = 0; i < ROUNDS; i++) {
      const began = await scriptTime();
      run(FRAMES);
      // Divided by 100 frames, the cost of asking for the time nearly vanishes.
      spent.push(((await scriptTime()) - began) / FRAMES);
    }
    return { 'music.frame': median(spent) };
  },
};
