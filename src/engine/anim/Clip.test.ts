/*
 * Steps a clip by hand and checks which frame shows after a given time. The clip goes on the stage
 * first, because it runs on the frame clock only while it hangs there. At 20 frames a second, a
 * step of 50 ms is one frame.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { frames } from '../core/FrameClock';
import { stage } from '../display/Stage';
import { Clip, type ClipData } from './Clip';

const data: ClipData = {
  rate: 20,
  width: 100,
  height: 80,
  density: 2,
  pictures: { a: [0, 0, 40, 40], b: [40, 0, 40, 40] },
  frames: Array.from({ length: 10 }, (_, i) => [i % 2 ? 'b' : 'a', i * 5, 10] as const),
  labels: { loading: 1, run: 5, dead: 8 },
};

let clip: Clip;

beforeEach(() => {
  clip = stage.add(new Clip());
  clip.setData(data);
});

afterEach(() => stage.clear());

const shown = (count: number) =>
  Array.from({ length: count }, () => {
    frames.frame(50);
    return clip.frame;
  });

test('a label repeats its own frames only', () => {
  // The part goes from 5 to 7, as `dead` begins at 8. The first step already leaves 5, so 6 is
  // read first.
  clip.play('run');
  expect(shown(7)).toEqual([6, 7, 5, 6, 7, 5, 6]);
  expect([clip.passFrom('run'), clip.passFrom('dead'), clip.passFrom(3), clip.passFrom('fly')]).toEqual([3, 3, 8, 0]);
});

test('plays so many times, begins each from the same frame, and stays at the last', () => {
  // Two passes of 9 and 10 are over at the fourth step, which stays at 10.
  clip.play(9, 2);
  expect(shown(6)).toEqual([10, 9, 10, 10, 10, 10]);
  expect(clip.playing).toBe(false);
});

test('one long step comes to the frame of that time', () => {
  clip.play(1);
  // 23 % 10 leaves 3, so frame 1 + 3 shows.
  frames.frame(50 * 23);
  expect(clip.frame).toBe(4);
});

test('runs before its sheet is in, then shows the frame of that time', () => {
  clip.play();
  shown(3);
  const sheet = { width: 80, height: 40, alive: true, shown: 0 };
  clip.image = sheet;
  expect([clip.$part, clip.$box]).toEqual([
    { x: 40, y: 0, width: 40, height: 40 },
    { x: 15, y: 10, width: 20, height: 20 },
  ]);
  expect(sheet.shown).toBe(1);
  clip.removeSelf();
  expect(sheet.shown).toBe(0);
});

test('is hit where the picture of its frame lies', () => {
  // Frame 5 covers x from 20 up to, but not including, 40.
  clip.show('run');
  expect([clip.$hit(19, 15), clip.$hit(21, 15), clip.$hit(41, 15)]).toEqual([false, true, false]);
  expect([clip.width, clip.height]).toEqual([100, 80]);
});

test('a label that is not there changes nothing', () => {
  clip.play('run');
  clip.play('fly');
  expect(clip.playing).toBe(true);
  expect(shown(1)).toEqual([6]);
});
