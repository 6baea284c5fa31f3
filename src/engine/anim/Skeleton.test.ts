/*
 * Plays a small puppet through `skeletons.advance` and checks what it announces, how it is posed
 * and when its page counts as shown. Cues and passes land in one list, `heard`, with a "!" after a
 * pass, so their order can be compared as a whole. Time is given in seconds, and at rate 60 one
 * frame is 1 / SECOND.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { trouble } from '../core/Clock';
import { stage } from '../display/Stage';
import type { Skeleton } from './Skeleton';
import { HOLD, LINE, type SkeletonData } from './SkeletonData';
import { skeletons } from './skeletons';

const SECOND = 60;
/**
 * One object serves all tests, so its `shown` count and `alive` mark carry over unless they are
 * put back after each.
 */
const page = { width: 100, height: 50, alive: true, shown: 0 };
const puppet: SkeletonData = {
  rate: 60,
  size: [40, 90],
  bones: [
    { name: 'hip', y: -50 },
    { name: 'arm', on: 'hip', x: 10 },
  ],
  slots: [
    { name: 'body', on: 'hip', pictures: [{ name: 'coat' }] },
    { name: 'hand', on: 'arm', pictures: [{ name: 'fist' }, { name: 'coat' }] },
  ],
  actions: {
    hit: {
      frames: 10,
      bones: { arm: { turn: [0, 0, LINE, 10, 90, LINE] }, hip: { scaleX: [0, 1, HOLD, 5, 2, HOLD] } },
      slots: { hand: { show: [0, 0, HOLD, 8, -1, HOLD], alpha: [0, 1, LINE, 10, 0, LINE] } },
      cues: [
        [9, 'shake'],
        [3, 'hit1'],
        [10, 'hit2'],
      ],
    },
    fall: { frames: 20, cues: [[0, 'in']] },
    still: { frames: 0 },
  },
};

let figure: Skeleton;
let heard: string[];

beforeEach(() => {
  skeletons.add('puppet', new TextEncoder().encode(JSON.stringify(puppet)), [
    { atlas: { density: 2, pictures: { coat: [0, 0, 40, 50], fist: [50, 0, 20, 20] } }, image: page },
  ]);
  figure = stage.add(skeletons.make('puppet')!);
  heard = [];
  figure.on('cue', (cue) => heard.push(cue.data));
  figure.on('pass', (pass) => heard.push(`${pass.data}!`));
});

afterEach(() => {
  stage.clear();
  page.alive = true;
});

test('one long step delivers every cue and every pass in order', () => {
  // 14 frames are one pass of 10 and 4 more, so the cue at 3 comes again. The cue at 10, the last
  // frame, still belongs to the first pass and is heard before its end.
  figure.play('hit', 2);
  skeletons.advance(14 / SECOND);
  expect(heard).toEqual(['hit1', 'shake', 'hit2', 'hit!', 'hit1']);
  skeletons.advance(1);
  expect(heard.slice(5)).toEqual(['shake', 'hit2', 'hit!']);
  expect(figure.playing).toBe(false);
});

test('sixty frames of a sixtieth are exactly six passes of ten frames, at any speed', () => {
  figure.speed = 0.5;
  figure.play('hit');
  // Each step is half a frame, so 120 of them make 60 frames. Without the slack in `$step`,
  // rounding in the sum could push a pass into the next step.
  for (let i = 0; i < 120; i++) skeletons.advance(1 / 60);
  expect(heard.filter((name) => name === 'hit!')).toHaveLength(6);
  expect(figure.playing).toBe(true);
});

test('a listener that plays another action ends the running step', () => {
  figure.on('pass', () => figure.play('fall', 1), undefined, { once: true });
  figure.play('hit');
  // The step would reach 60 frames, but the new order made in the first pass ends it, and the
  // other 50 are not handed to `fall`.
  skeletons.advance(1);
  expect(heard).toEqual(['hit1', 'shake', 'hit2', 'hit!']);
  // A step of no time still delivers the cue at frame 0, which `play` itself does not raise.
  skeletons.advance(0);
  skeletons.advance(1);
  expect(heard.slice(4)).toEqual(['in', 'fall!']);
});

test('an action without length passes once, also when it should play for ever', () => {
  figure.play('still');
  skeletons.advance(1);
  skeletons.advance(1);
  expect(heard).toEqual(['still!']);
});

test('holds and goes on where it stood; plays anew after its end', () => {
  figure.play('hit', 1);
  skeletons.advance(5 / SECOND);
  figure.hold();
  skeletons.advance(1);
  expect(heard).toEqual(['hit1']);
  figure.go();
  skeletons.advance(5 / SECOND);
  expect(heard).toEqual(['hit1', 'shake', 'hit2', 'hit!']);
  // `go` after the end starts from frame 0 with the same number of passes; after `hold` it went on
  // from frame 5.
  figure.go();
  skeletons.advance(3 / SECOND);
  expect(heard.at(-1)).toBe('hit1');
});

test('stands still off the stage and goes on when it is back', () => {
  figure.play('hit');
  expect(page.shown).toBe(1);
  // Leaving the stage takes it out of `playing` but keeps it running, so coming back is enough to
  // go on.
  figure.removeSelf();
  expect(page.shown).toBe(0);
  skeletons.advance(1);
  expect(heard).toEqual([]);
  stage.add(figure);
  skeletons.advance(3 / SECOND);
  expect(heard).toEqual(['hit1']);
});

test('a listener that throws is reported and stops no other skeleton', () => {
  const { report } = trouble;
  const errors: unknown[] = [];
  trouble.report = (error) => errors.push(error);
  const other = stage.add(skeletons.make('puppet')!);
  figure.on('cue', () => {
    // The throw leaves `$step` at the first cue, so one error is reported although more cues were
    // due.
    throw new Error('no');
  });
  figure.play('hit');
  other.play('hit', 1);
  skeletons.advance(1);
  // Put back before the checks, so that a failed one does not leave the replacement for other
  // tests.
  trouble.report = report;
  expect(errors).toHaveLength(1);
  expect(other.playing).toBe(false);
});

test('bones turn with those they hang on, and pictures lie on them', () => {
  figure.showAt('hit', 5 / SECOND);
  const [a, b, , , x, y] = figure.$bone('arm');
  // At frame 5 the arm has turned 45 degrees and the hip is twice as wide. That doubles `a` to
  // 1.414 and moves the arm from x 10 to 20.
  expect([a! / 2, b, x, y].map((n) => +n!.toFixed(3))).toEqual([0.707, 0.707, 20, -50]);
  // The coat is 40 x 50 dots, so 20 x 25 pixels, twice as wide at frame 5, its middle on the hip.
  const [coat, fist] = figure.$slots;
  expect(coat).toMatchObject({ a: 40, d: 25, x: -20, y: -62.5, alpha: 1 });
  expect(coat!.piece).toMatchObject({ left: 0, top: 0, right: 0.4, bottom: 1 });
  expect(fist!.alpha).toBe(0.5);
  // From frame 8 on `show` is -1, which finds no picture and leaves the slot empty.
  figure.showAt('hit', 9 / SECOND);
  expect(figure.$slots[1]!.piece).toBeNull();
});

test('is known by name only while its pages live', () => {
  expect(skeletons.make('nobody')).toBeNull();
  expect(skeletons.has('puppet')).toBe(true);
  page.alive = false;
  expect(skeletons.has('puppet')).toBe(false);
  skeletons.drop('puppet');
  expect(skeletons.make('puppet')).toBeNull();
  // The figure holds its own body, so dropping the name does not touch it. Each slot counts as two
  // triangles.
  expect(figure.load).toEqual({ bones: 2, slots: 2, triangles: 4 });
});
