/*
 * Checks that a season of team matches falls on the same days whether the server is 1, 4 or 12
 * days old, by stepping the clock through a whole season and noting the days with matches.
 */
import { expect, test } from 'vitest';
import { DAY, weekStart } from '../../../src/framework/util/seconds';
import { judgeNoMatch } from '../../../src/pvp/worldteam/matchDays';
import { ageServer } from '../../activity/calendar';
import { sandbox } from '../../sandbox';
import { season } from './worldTeam';

test('a season has the same days of matches, on whatever day the server was opened', async () => {
  const { world } = await sandbox({ state: {} });
  for (const age of [1, 4, 12]) {
    ageServer(world, age);
    while (season.at(world).name !== 'forming') world.turnOn(DAY);
    // Half a day past the end of forming is the middle of the first match day, so steps of one DAY
    // stay clear of the edges.
    world.turnOn(season.at(world).end + DAY / 2 - world.now);
    const monday = weekStart(world.now), found: number[] = [];
    for (; season.at(world).name === 'matches'; world.turnOn(DAY)) {
      if (!judgeNoMatch(world.now)) found.push(Math.floor((world.now - monday) / DAY));
    }
    // Counted from Monday: 0, 2 and 4 are Monday, Wednesday and Friday, 6 is Sunday, 7 the next
    // Monday.
    expect(found).toEqual([0, 2, 4, 6, 7, 9]);
  }
});
