/*
 * Puts all fighters of a battle on one spot, lets `Crowd` run in steps of 16 ms, and measures how
 * far they are drawn apart; then gives them their old places back and checks that the shifts fade.
 */
import { beforeAll, expect, test } from 'vitest';
import { drawSetup } from '../../../../sandbox/battle/draw';
import { begin } from '../../../../sandbox/battle/fight';
import { ready } from '../../../../sandbox/battle/ready';
import { Crowd } from './Crowd';
import { FightBody } from './FightBody';

beforeAll(ready);

test('ten fighters on one spot are drawn apart, within the picture, and return when there is room', () => {
  const bodies = begin(drawSetup(7)).entityMgr.getAllEntitys().map((entity) => new FightBody(entity)), crowd = new Crowd();
  const places = bodies.map(({ entity }) => ({ x: entity._x, row: entity._ry }));
  const pass = (ms: number) => {
    for (let passed = 0; passed < ms; passed += 16) crowd.part(bodies, 16, 0);
  };
  for (const { entity } of bodies) Object.assign(entity, { _x: 360, _y: 900, _ry: 900 });
  pass(2000);
  const at = bodies.map(({ asideX, asideY }) => ({ x: 360 + asideX, row: 900 + asideY }));
  // Distance is counted in units of 100 pixels sideways and 55 in depth, so 0.6 means 60 pixels
  // beside or 33 behind.
  const nearest = Math.min(...at.flatMap((a, i) => at.slice(i + 1).map((b) => Math.hypot((a.x - b.x) / 100, (a.row - b.row) / 55))));
  expect(bodies.length).toBeGreaterThanOrEqual(10);
  expect(nearest).toBeGreaterThan(0.6);
  // 270 to 450 is the spot at 360 with the farthest shift of 90 to either side.
  expect(at.every(({ x, row }) => x >= 270 && x <= 450 && row >= 690 && row <= 1080)).toBe(true);

  bodies.forEach(({ entity }, i) => Object.assign(entity, { _x: places[i]!.x, _ry: places[i]!.row }));
  pass(5000);
  expect(Math.max(...bodies.map(({ asideX, asideY }) => Math.hypot(asideX, asideY)))).toBeLessThan(25);
});
