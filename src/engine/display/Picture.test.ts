/*
 * Checks when a picture asks for its texture, holds it, counts as showing it and lets it go.
 * `pictures.find` is replaced by a lookup in `kept`; what is not there goes into `waiting` with
 * its callback, and `load` answers that later. So a test itself decides when a texture comes in.
 */
import { beforeEach, expect, test } from 'vitest';
import { Group } from './Group';
import { Picture, pictures, type Texture } from './Picture';
import { Stage } from './Stage';

let stage: Stage;
let kept: Map<string, Texture>;
let waiting: [string, (texture: Texture | null) => void][];

const texture = (width: number): Texture => ({ width, height: 10, alive: true, shown: 0 });

beforeEach(() => {
  stage = new Stage();
  kept = new Map();
  waiting = [];
  pictures.find = (source, ready) => {
    const found = kept.get(source) ?? null;
    if (!found) waiting.push([source, ready]);
    return found;
  };
});

/** Brings what was asked for, the last first. */
function load() {
  // `splice(0)` empties the list before the callbacks run, so what one of them asks for waits for
  // the next `load`.
  for (const [source, ready] of waiting.splice(0).reverse()) {
    // The width is the length of the name, 8 for `icon_png`, so a width tells which texture came
    // in.
    if (!kept.has(source)) kept.set(source, texture(source.length));
    ready(kept.get(source)!);
  }
}

test('a picture has its texture only on the stage, and finds it again', () => {
  const holder = stage.add(new Group());
  const picture = new Picture('icon_png');
  let loaded = 0;
  picture.on('loaded', () => loaded++);
  expect(waiting).toEqual([]);
  holder.add(picture);
  expect([picture.width, holder.width]).toEqual([0, 0]);
  load();
  expect([loaded, picture.width, holder.width]).toEqual([1, 8, 8]);
  const icon = kept.get('icon_png')!;
  expect([picture.$texture, icon.shown]).toEqual([icon, 1]);
  stage.remove(holder);
  // Off the stage a named picture drops its texture and its count, but keeps the last size, so a
  // layout can still rely on it.
  expect([picture.$texture, icon.shown, picture.source, picture.width]).toEqual([null, 0, 'icon_png', 8]);
  kept.set('icon_png', texture(30));
  stage.add(holder);
  expect([picture.$texture, picture.width, holder.width]).toEqual([kept.get('icon_png'), 30, 30]);
  holder.take(picture);
  expect(kept.get('icon_png')!.shown).toBe(1);
});

test('it does not load while it cannot be seen', () => {
  const picture = stage.add(new Picture());
  picture.visible = false;
  picture.source = 'a_png';
  expect(waiting).toEqual([]);
  picture.visible = true;
  load();
  expect(picture.width).toBe(5);
});

test('told only how high it is, a picture keeps its form; a frame stretches', () => {
  const picture = stage.add(new Picture('a_picture_png'));
  picture.height = 20;
  load();
  // The texture is 13 by 10, so a height of 20 gives 13 * 20 / 10 = 26. With a slice the width
  // stays 13.
  expect(picture.width).toBe(26);
  picture.slice = { x: 2, y: 2, width: 6, height: 6 };
  picture.height = 30;
  expect(picture.width).toBe(13);
});

test('only the last source counts, whatever comes in first', () => {
  const picture = stage.add(new Picture('long_name_png'));
  picture.source = 'a_png';
  // `a_png` is answered first; the callback for `long_name_png` then finds another source set and
  // does nothing.
  load();
  expect(picture.$texture).toBe(kept.get('a_png'));
  picture.source = 'never_png';
  picture.source = '';
  load();
  expect([picture.$texture, picture.width, kept.get('a_png')!.shown]).toEqual([null, 0, 0]);
});

test('a live texture is shown as it is, and stays off the stage', () => {
  const snapshot = texture(50);
  const picture = new Picture(snapshot);
  expect([picture.width, snapshot.shown]).toEqual([50, 0]);
  stage.add(picture);
  expect(snapshot.shown).toBe(1);
  stage.remove(picture);
  // A texture given as an object is still held off the stage; only its count goes back to 0.
  expect([picture.$texture, snapshot.shown]).toEqual([snapshot, 0]);
});

test('it says whether it is on its way, and not when it cannot be had', () => {
  const picture = stage.add(new Picture('a_png'));
  expect(picture.isComing).toBe(true);
  load();
  expect(picture.isComing).toBe(false);
  picture.source = 'gone_png';
  expect(picture.isComing).toBe(true);
  waiting[0]![1](null);
  expect(picture.isComing).toBe(false);
});
