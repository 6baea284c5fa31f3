/*
 * Plays the levels of both tables by search and demands that a way through is found in less than a
 * third of the time allowed. From each world that is kept, quickest tries every set of held
 * buttons for one step, drops states it has seen, and goes on with the most promising.
 */
import { expect, test } from 'vitest';
import hurried from '../../../../game/tables/activity/toiletLurePassCnf.json';
import keyed from '../../../../game/tables/activity/capacityLookPassCnf.json';
import { CLMap } from './CLMap';
import { PlayerState } from './CLPlayer';
import { CLWorld } from './CLWorld';

const STEP = 120;
/** So many ways are followed at once: those that lead nearest to a key or the door. */
const WAYS = 500;
/**
 * Left and right together are left out, because they cancel each other like no button at all.
 */
const holds = [[0, 1, 0], [0, 1, 1], [1, 0, 0], [1, 0, 1], [0, 0, 0], [0, 0, 1]].map(([left, right, up]) => (
  { left: !!left, right: !!right, up: !!up }));

const copy = <T extends object>(one: T, more: object = {}): T => Object.assign(Object.create(Object.getPrototypeOf(one)), one, more);
/**
 * What the fork doesn't copy, such as the map, stays shared, so update must not change it in
 * place.
 */
const fork = (world: CLWorld) =>
  copy(world, { player: copy(world.player, { control: copy(world.player.control) }), foes: world.foes.map((foe) => copy(foe)) });

/**
 * Near states count as one, which keeps the search small: x of 70 and of 90 both give 2.
 */
const places = ({ player: { control: { x, y, speedX, speedY } }, keys }: CLWorld) =>
  `${x >> 5} ${y >> 5} ${Math.round(speedX / 330)} ${Math.round(speedY / 300)} ${keys.map((key) => key.x)}`;
const farness = ({ player: { control }, keys, door }: CLWorld) =>
  keys.length * 1e4 + Math.min(...(keys.length ? keys : [door]).map(({ x, y }) => Math.abs(x - control.x) + Math.abs(y - control.y)));

/** How many seconds somebody takes who always finds his way; nothing where there is none. */
function quickest(rows: readonly string[]): number | undefined {
  let worlds = [new CLWorld(new CLMap(rows))];
  const seen = new Set<string>();
  for (let time = STEP; worlds.length; time += STEP) {
    const next: CLWorld[] = [];
    for (const world of worlds) {
      for (const held of holds) {
        const one = fork(world), { player } = one;
        Object.assign(player.control, held);
        one.update(STEP);
        // All worlds here are equally old, so the first win is the earliest that this search
        // finds.
        if (player.state === PlayerState.WINS) return time / 1000;
        if (!player.isFree || seen.has(places(one))) continue;
        seen.add(places(one));
        next.push(one);
      }
    }
    worlds = next.sort((a, b) => farness(a) - farness(b)).slice(0, WAYS);
  }
  return undefined;
}

const levels = Object.entries({ keyed, hurried }).flatMap(([kind, rows]) =>
  Object.entries(rows).map(([no, row]) => [kind, no, row] as const));

test.each(levels)('who plays level %s %s well has time to spare', (_kind, _no, { Map: rows, time }) => {
  expect(quickest(rows)).toBeLessThan(time / 3);
});
