/*
 * Walks one rich player through a week and tries to buy challenges at times when none can be
 * begun, expecting a refusal each time and an untouched balance.
 */
import { expect, test } from 'vitest';
import { HOUR } from '../../src/framework/util/seconds';
import { play } from '../../tests/kit/play';
import { nextWeek } from '../pve/days';
import { standAt } from './platform/field';
import { season } from './teams/worldTeam';

/** Before the next Monday at five in the morning. */
const THURSDAY = 89 * HOUR;
const FRIDAY = 65 * HOUR;
/**
 * Six hours before Monday at five is Sunday at eleven in the evening.
 */
const SUNDAY_NIGHT = 6 * HOUR;

test('nobody pays for challenges that nobody can begin', async () => {
  const { world: { player, world, state } } = await play({ role: { numbers: { Grade: 70, RealYuanBao: 500 } } }, { account: 'rich' });
  // Gives the digits of the refusal, or undefined if the purchase went through, which fails the
  // comparison at the end.
  const buy = (id: number, body: object = {}) => {
    try {
      world.rules.inside[id]!(player, body);
    } catch (error) {
      return String(error).replace(/\D+/, '');
    }
  };
  const goTo = (before: number) => world.turnOn(nextWeek(world) - world.now - before);
  goTo(THURSDAY);
  const refused = [buy(4885, { act: 4 })];
  goTo(FRIDAY);
  season.jump(world, 'forming');
  refused.push(buy(4885, { act: 4 }), buy(1700));
  standAt(player, 70);
  refused.push(buy(2818, { add_cnt: 1 }));
  goTo(SUNDAY_NIGHT);
  refused.push(buy(4843, { count: 1 }));
  expect([refused, state.role.numbers.RealYuanBao]).toEqual([['4931', '4920', '4870', '5145', '4860'], 500]);
});
