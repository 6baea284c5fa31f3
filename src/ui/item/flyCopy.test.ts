import { beforeEach, expect, test } from 'vitest';
import { frames, Group, Picture, resetEngine, Snapshot, stage, touches } from '../../engine';
import { layers } from '../../framework/view/layers';
import { flyCopy } from './flyCopy';

beforeEach(resetEngine);

test.each([[true, 1], [false, 0]])('with its tile there %s, a copy lands %i times; then touches are heard again', (stays, times) => {
  stage.add(layers.UI_POPUP);
  const shots = Snapshot.count;
  const tile = Object.assign(stage.add(new Picture()), { width: 100, height: 100 });
  const place = Object.assign(stage.add(new Group()), { x: 400, y: 600, width: 50, height: 50 });
  let landed = 0;
  flyCopy(tile, place, () => landed++, { curved: true });
  for (let i = 0; i < 15; i++) frames.frame(15);
  const copy = layers.UI_POPUP.at(0)!;
  expect([stage.touchesOn, copy.x > 50 && copy.x < 237, copy.y > 337]).toEqual([false, true, true]);
  if (!stays) tile.removeSelf();
  for (let i = 0; i < 20; i++) frames.frame(15);
  expect([landed, stage.touchesOn, layers.UI_POPUP.count, Snapshot.count]).toEqual([times, true, 0, shots]);
});

test('a finger lets it land at once, and means nothing else', () => {
  stage.add(layers.UI_POPUP);
  const tile = Object.assign(stage.add(new Picture()), { width: 100, height: 100 });
  const heard: string[] = [];
  tile.on('down', () => heard.push('tile'));
  flyCopy(tile, { x: 400, y: 600 }, () => heard.push('landed'));
  touches.down(0, 50, 50);
  touches.up(0, 50, 50);
  expect([heard, stage.touchesOn, layers.UI_POPUP.count]).toEqual([['landed'], true, 0]);
});
