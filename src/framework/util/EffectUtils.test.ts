import { beforeEach, expect, test } from 'vitest';
import { frames, Group, Plate, resetEngine, stage } from '../../engine';
import { EffectUtils } from './EffectUtils';

beforeEach(() => resetEngine());

const plate = (x: number, y: number, size: number) => Object.assign(new Plate(), { x, y, width: size, height: size });

test('things fly from the middle of another object to where they lie', () => {
  const chest = stage.add(plate(300, 600, 100));
  const panel = stage.add(Object.assign(new Group(), { x: 50, y: 100, scale: 2 }));
  const items = [10, 50, 90].map((x) => panel.add(plate(x, 20, 20)));
  let landed = 0;
  EffectUtils.burstUp(chest, items, () => landed++);
  expect(items[0]!.toStage(10, 10)).toEqual({ x: 90, y: 160 });
  frames.frame(0);
  expect(items.map((item) => item.toStage(10, 10))).toEqual(Array(3).fill({ x: 350, y: 650 }));
  frames.frame(200);
  expect([items[0]!.toStage(10, 10), landed]).toEqual([{ x: 90, y: 160 }, 0]);
  frames.frame(50);
  expect(landed).toBe(3);
});

test('flickers until it is stopped', () => {
  const mark = stage.add(plate(0, 0, 10));
  EffectUtils.startFlicker(mark, 100);
  EffectUtils.startFlicker(mark, 100);
  const seen = [50, 50, 50, 50, 50].map((ms) => {
    frames.frame(ms);
    return mark.alpha;
  });
  expect(seen).toEqual([0.5, 0, 0.5, 1, 0.5]);
  EffectUtils.stopFlicker(mark);
  expect([mark.alpha, frames.load]).toEqual([1, 0]);
});
