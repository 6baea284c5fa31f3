/*
 * Checks the phases that a calendar works out from the world's clock and from its own shift. Each
 * test goes on from the state that its last jump or turn of the clock left, so the order of its
 * steps matters.
 */
import { expect, test } from 'vitest';
import { DAY } from '../../src/framework/util/seconds';
import { sandbox } from '../sandbox';
import { Calendar } from './calendar';

test('phases follow each other without a gap, round after round, and can be jumped to', async () => {
  const { world } = await sandbox({ state: {} }), event = new Calendar('test', { rest: 2, fight: 1 });
  const at = () => event.at(world), first = at();
  expect([first.name, first.round, first.start <= world.now, first.end - first.start]).toEqual(['rest', 0, true, 2 * DAY]);
  expect([event.at(world, 1), event.at(world, -1)]).toEqual([
    { name: 'fight', round: 0, start: first.end, end: first.end + DAY }, { name: 'fight', round: -1, start: first.start - DAY, end: first.start },
  ]);
  world.turnOn(3 * DAY);
  expect(at()).toEqual({ name: 'rest', round: 1, start: first.start + 3 * DAY, end: first.end + 3 * DAY });
  // The list is evaluated from left to right: the jump comes first, so the fight starts at this
  // very moment. An unknown name moves nothing.
  expect([event.jump(world, 'fight'), at().name, at().start, event.jump(world, 'none')]).toEqual([true, 'fight', world.now, false]);
  event.endIn(world, 10);
  expect(at().end).toBe(world.now + 10);
  world.turnOn(10);
  expect([at().name, at().round]).toEqual(['rest', 2]);
});

test('an event is announced by when it ends, or when it begins again, over all its phases', async () => {
  const { world } = await sandbox({ state: {} }), event = new Calendar('cup', { rest: 2, fight: 1, final: 1 });
  // Kept before the jump, which moves the start of the fight.
  const told = () => event.preview(world, 'fight', 'final'), start = event.at(world, 1).start;
  const before = told();
  event.jump(world, 'fight');
  // Fight and final count as one stretch, hence two days until the end.
  expect([before, told()]).toEqual([{ isOpen: false, until: start }, { isOpen: true, until: world.now + 2 * DAY }]);
  event.jump(world, 'final');
  expect(told()).toEqual({ isOpen: true, until: world.now + DAY });
});
