/*
 * Checks what the other code relies on when it draws people from a seed: the same draw each time,
 * teams that share no hero, and accounts that meet in one world. The first two tests need only a
 * seed, while the last one enters two accounts one after the other.
 */
import { expect, test } from 'vitest';
import { MainSocket } from '../../src/framework/net/MainSocket';
import { enter, makeLine } from '../enter';
import { sandbox } from '../sandbox';
import { personOf, some, strongest } from './people';

test('made-up players are the same for everybody, all different, and from weak to very strong', () => {
  const people = strongest(100, 7);
  // `strongest` only reorders what `some` drew, so both sides are sorted before they are compared.
  expect(some(100, 7).map(({ uid }) => uid).sort()).toEqual(people.map(({ uid }) => uid).sort());
  expect(new Set(people.map(({ uid }) => uid)).size).toBe(100);
  // Who reads a ranking takes a name that comes again for a fault.
  expect(new Set(people.map(({ name }) => name)).size).toBeGreaterThan(96);
  const [first, last] = [people[0]!, people.at(-1)!];
  expect(first.power).toBeGreaterThan(50 * last.power);
  expect(personOf(first.uid).lineup.fighters).toHaveLength(5);
});

test('whoever fights with several teams sends no hero into two of them', () => {
  for (const person of some(20, 7)) {
    // Assistants count as heroes too, so one who also fights in another team makes the set smaller
    // than the list.
    const teams = person.teams(4), heroes = teams.flatMap(({ fighters, assist }) => [...fighters, ...(assist ? [assist] : [])]);
    expect(teams.map(({ fighters }) => fighters.length)).toEqual([5, 5, 5, 5]);
    expect(new Set(heroes.map(({ no }) => no)).size).toBe(heroes.length);
    expect([teams[0], person.teams(2)]).toEqual([person.lineup, teams.slice(0, 2)]);
  }
});

test('two accounts that are in at once find each other', async () => {
  const one = await sandbox({ state: {} }), { world } = one;
  enter(one);
  // The other one plays on a phone of his own.
  delete (MainSocket as { ins?: MainSocket }).ins;
  enter({ account: 'gods' }, makeLine());
  expect(world.online().map(({ account }) => account)).toEqual([one.account, 'gods']);
  for (const player of world.online()) expect(world.role(player.state.role.numbers.Uid!)).toBe(player);
});
