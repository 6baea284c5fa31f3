/*
 * Drives a scroller on the shared stage with finger 1 and with frames called by hand, then
 * compares positions and the order of signals. `scroller` builds the scene and lays it out, `drag`
 * presses and moves but leaves the finger down, and `untilRest` gives a throw the time to run out.
 * Lifting is left to the tests, as the moment of it decides whether something is thrown.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { frames } from '../core/FrameClock';
import { Tween } from '../core/Tween';
import { Group } from '../display/Group';
import { stage } from '../display/Stage';
import { touches } from '../display/Touches';
import { Button } from './Button';
import './engineKinds';
import { List } from './List';
import { Plate } from './Plate';
import { Scroller } from './Scroller';

function plate(width: number, height: number) {
  const made = new Plate();
  made.width = width;
  made.height = height;
  return made;
}

/** 400 by 500, with content of 400 by 3000 unless told otherwise. */
function scroller(width = 400, height = 3000) {
  const made = stage.add(new Scroller());
  made.width = 400;
  made.height = 500;
  const view = made.add(new Group());
  view.add(plate(width, height));
  // The layout has to know the content before a finger comes: an axis moves only while its `max`
  // is above 0, here 3000 - 500 = 2500 down and 400 - 400 = 0 across.
  frames.frame(16);
  const heard: string[] = [];
  for (const type of ['dragStart', 'scroll', 'dragEnd', 'rest']) {
    // Repeats in a row count once, so tests compare the order of signals and not the number of
    // frames that raised "scroll".
    made.on(type, () => heard.at(-1) !== type && heard.push(type));
  }
  return { made, view, heard };
}

/** Moves a finger evenly, with a frame after each step. */
function drag(from: [number, number], to: [number, number], ms = 100, frame = 10) {
  // From 400 to 300 in 100 ms makes ten moves of 10. The first reaches the slack and only begins
  // the scroll, so nine of them pull, 90 in all.
  touches.down(1, ...from);
  for (let t = frame; t <= ms; t += frame) {
    touches.move(1, from[0] + ((to[0] - from[0]) * t) / ms, from[1] + ((to[1] - from[1]) * t) / ms);
    frames.frame(frame);
  }
}

function untilRest(frame = 16) {
  for (let t = 0; t < 5000; t += frame) frames.frame(frame);
}

beforeEach(() => {
  stage.clear();
  // Some tests end with the finger still down; without this the next `down` would meet a touch
  // that is not over.
  touches.cancel(1);
});

test('a finger scrolls and throws; code is silent', () => {
  const { made, view, heard } = scroller();
  view.scrollY = 100;
  // Neither the plain set nor the tween passes through `$write`, which raises "scroll", so nothing
  // may be heard.
  Tween.of(view).to({ scrollY: 300 }, 50);
  untilRest();
  expect([view.scrollY, heard]).toEqual([300, []]);
  drag([100, 400], [100, 300]);
  expect(view.scrollY).toBeGreaterThan(380);
  touches.up(1, 100, 300);
  frames.frame(16);
  expect(heard).toEqual(['dragStart', 'scroll', 'dragEnd', 'scroll']);
  untilRest();
  expect(heard.at(-1)).toBe('rest');
  expect(view.scrollY).toBeGreaterThan(700);
  expect(made.scrollY).toBe(view.scrollY);
  // At rest `$step` has left the frame clock, so more frames must not change the load.
  const load = frames.load;
  untilRest();
  expect(frames.load).toBe(load);
});

test('a throw ends at the same place whatever the frames are', () => {
  const ends = [4, 16, 50, 333].map((frame) => {
    // `beforeEach` runs once for the whole test, so the scroller of the round before has to go
    // here.
    stage.clear();
    const { view } = scroller();
    drag([100, 400], [100, 300]);
    touches.up(1, 100, 300);
    // The last frame is cut so that each round gets 1998 ms: 124 frames of 16 and one of 14, or
    // six of 333.
    for (let t = 0; t < 1998; t += frame) frames.frame(Math.min(frame, 1998 - t));
    return view.scrollY;
  });
  for (const end of ends) expect(end).toBeCloseTo(ends[0]!, 6);
});

test('a screen that hangs for a moment does not take a throw away', () => {
  const { view } = scroller();
  // Two moves of 50, each with a frame of 150 ms: the first begins the scroll, so the throw has
  // just one pull to take its speed from.
  drag([100, 400], [100, 300], 300, 150);
  const there = view.scrollY;
  touches.up(1, 100, 300);
  untilRest();
  expect(view.scrollY).toBeGreaterThan(there + 50);
});

test('a finger that lay still before it left throws nothing, nor does a throw speed of 0', () => {
  const { made, view } = scroller();
  drag([100, 400], [100, 300]);
  // 160 ms pass without a move while the finger is still down, enough for its speed to be
  // forgotten.
  for (let i = 0; i < 10; i++) frames.frame(16);
  const there = view.scrollY;
  touches.up(1, 100, 300);
  untilRest();
  expect(view.scrollY).toBe(there);
  made.throwSpeed = 0;
  drag([100, 400], [100, 300]);
  const then = view.scrollY;
  touches.up(1, 100, 300);
  untilRest();
  expect(view.scrollY).toBe(then);
});

test('beyond its ends the content follows less and less, and comes back', () => {
  const { made, view } = scroller();
  drag([100, 100], [100, 400]);
  // The first move of 30 begins the scroll and 270 pull, but less than 200 of that may show beyond
  // the end.
  expect(view.scrollY).toBeLessThan(-50);
  expect(view.scrollY).toBeGreaterThan(-200);
  touches.up(1, 100, 400);
  untilRest();
  expect(view.scrollY).toBe(0);
  view.scrollY = 2400;
  drag([100, 400], [100, 200]);
  touches.up(1, 100, 200);
  let furthest = 0;
  for (let i = 0; i < 200; i++) {
    frames.frame(16);
    furthest = Math.max(furthest, view.scrollY);
  }
  expect(furthest).toBeGreaterThan(2510);
  expect(view.scrollY).toBe(2500);
  // The axes learn of this at the next touch, through `$limit`. The finger is not lifted
  // afterwards, so 2500 is the position during the drag and not after a way back.
  made.bounces = false;
  drag([100, 400], [100, 200]);
  expect(view.scrollY).toBe(2500);
});

test('the end of a throw can be corrected', () => {
  const { made, view } = scroller();
  // Rounds up to the next multiple of 250, so a throw that would end at 430 ends at 500.
  made.landing = (_from, to, axis) => (axis === 'y' ? Math.ceil(to / 250) * 250 : to);
  drag([100, 400], [100, 300]);
  touches.up(1, 100, 300);
  untilRest();
  expect(view.scrollY % 250).toBe(0);
});

test('code that sets the position, and halt, end a throw', () => {
  const { made, view } = scroller();
  drag([100, 400], [100, 300]);
  touches.up(1, 100, 300);
  frames.frame(16);
  // The next `$step` finds the view elsewhere than its axis and stops the axis there, instead of
  // writing the position of the throw over it.
  view.scrollY = 50;
  untilRest();
  expect(view.scrollY).toBe(50);
  drag([100, 400], [100, 300]);
  touches.up(1, 100, 300);
  made.halt();
  const there = view.scrollY;
  untilRest();
  expect(view.scrollY).toBe(there);
});

describe('taps', () => {
  function withButton(enabled = true) {
    const { made, view } = scroller();
    const button = view.add(new Button());
    button.enabled = enabled;
    const heard: string[] = [];
    for (const type of ['down', 'tap', 'lost']) button.on(type, () => heard.push(type));
    frames.frame(16);
    return { made, view, heard };
  }

  test('a finger that scrolled gives none, and what it pressed hears "lost"', () => {
    const { view, heard } = withButton();
    drag([50, 50], [50, 20], 30);
    touches.up(1, 50, 20);
    expect(heard).toEqual(['down', 'lost']);
    // A throw that still ran would make the next touch a catch, and a catch gives no tap.
    untilRest();
    view.scrollY = 0;
    touches.down(1, 50, 50);
    // 5 is less than the slack of 10, so the scroller leaves the finger to the button.
    touches.move(1, 55, 50);
    touches.up(1, 55, 50);
    expect(heard.slice(2)).toEqual(['down', 'tap']);
  });

  test('a finger that stops a throw taps nothing', () => {
    const { view, heard } = withButton();
    drag([50, 300], [50, 280], 20);
    touches.up(1, 50, 280);
    frames.frame(10);
    const there = view.scrollY;
    // Keeps the button under the second touch: at stage y 5 it meets the content above y 75.
    expect(there).toBeLessThan(70);
    touches.down(1, 50, 5);
    frames.frame(100);
    touches.up(1, 50, 5);
    untilRest();
    expect([view.scrollY, heard]).toEqual([there, ['down', 'lost']]);
  });

  test('a disabled button swallows the tap but not the scrolling', () => {
    const { made, view, heard } = withButton(false);
    made.on('tap', () => heard.push('scroller'));
    touches.down(1, 50, 50);
    touches.up(1, 50, 50);
    drag([50, 50], [50, 0], 100);
    expect(heard).toEqual(['lost']);
    expect(view.scrollY).toBeGreaterThan(0);
  });
});

test('a scroller within the row of another keeps to its own direction', () => {
  const { view } = scroller();
  const inner = view.add(new Scroller());
  inner.width = 400;
  inner.height = 200;
  const strip = inner.add(new Group());
  strip.add(plate(2000, 200));
  frames.frame(16);
  // Each move goes 10 across and 1 down. The inner scroller reaches its slack at once, while the
  // outer one, free only downwards, counts 1.
  drag([300, 100], [200, 110]);
  touches.up(1, 200, 110);
  expect([strip.scrollX > 50, view.scrollY]).toEqual([true, 0]);
  untilRest();
  const there = strip.scrollX;
  drag([300, 150], [290, 50]);
  touches.up(1, 290, 50);
  expect([strip.scrollX, view.scrollY > 50]).toEqual([there, true]);
});

test('content that became shorter pulls the position back, also in a list', () => {
  const made = stage.add(new Scroller());
  made.width = 400;
  made.height = 500;
  const list = made.add(new List<number>());
  list.rows.replaceAll([...Array(100).keys()]);
  frames.frame(16);
  list.scrollY = 5000;
  frames.frame(16);
  list.rows.replaceAll([...Array(20).keys()]);
  frames.frame(16);
  // Rows are 64 high, so 20 of them leave 1280 - 500 = 780 to scroll, and the 5000 from before has
  // to shrink to that.
  expect(list.scrollY).toBe(20 * 64 - 500);
  expect(list.rowAt(19)!.y + 64 - list.scrollY).toBe(500);
});
