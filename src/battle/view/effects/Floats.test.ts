/*
 * Drives the floating numbers of one fighter frame by frame and reads them back from the labels on
 * the layer.
 */
import { beforeAll, expect, test } from 'vitest';
import { drawSetup } from '../../../../sandbox/battle/draw';
import { begin } from '../../../../sandbox/battle/fight';
import { ready } from '../../../../sandbox/battle/ready';
import { type BitmapLabel, Group } from '../../../engine';
import { FightArt } from '../FightArt';
import { Bodies } from '../field/Bodies';
import { Floats } from './Floats';

beforeAll(ready);

test('under a hail of blows no two numbers of a fighter lie over each other, and none is lost', () => {
  const battle = begin(drawSetup(7)), layer = new Group(), bodies = new Bodies(new FightArt(), new Group(), new Group());
  void bodies.load(battle);
  const floats = new Floats(bodies, layer), [entity] = battle.entityMgr.getAllEntitys();
  const last = new Map<BitmapLabel, number>();
  let sum = 0, nearest = Infinity;
  for (let frame = 0; frame < 400; frame++) {
    // Sixty blows come 16 ms apart, but a column lets out one number per 130 ms or more, so later
    // blows are added to a waiting one.
    if (frame < 60) floats.floatHPMsg(entity!, -10, {});
    floats.draw(16);
    const seen = Array.from({ length: layer.count }, (_, i) => layer.at(i) as BitmapLabel).filter(({ visible }) => visible);
    // What it says last is what it stands for.
    for (const [label, value] of last) {
      // A column shows new labels before it hides spent ones, so a freed label is missing for a
      // frame before it can return with another number.
      if (seen.includes(label)) continue;
      sum += value;
      last.delete(label);
    }
    for (const label of seen) last.set(label, Number(label.text));
    const heights = seen.map(({ y }) => y).sort((a, b) => a - b);
    for (let i = 1; i < heights.length; i++) nearest = Math.min(nearest, heights[i]! - heights[i - 1]!);
  }
  expect({ sum, left: last.size }).toEqual({ sum: 600, left: 0 });
  // Each number is placed at least its height of 28 over the newer one.
  expect(nearest).toBeGreaterThan(20);
});
