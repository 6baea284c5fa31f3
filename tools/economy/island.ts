/*
 * Searches the island breadth first from where he stands: steps cost the same, so the first way
 * that ends beside a wanted element is a shortest one.
 */
import type { sent } from '../../build/types/messages';
import { areNear, isGround, type Spot } from '../../sandbox/guild/adventure/island';

type IslandMap = sent.clubrisk.S2c_Map;

const AROUND = [[0, -1], [1, 0], [0, 1], [-1, 0]] as const;

/** The way to the nearest of those on the guild's island whom he wants to meet: he ends beside them. */
export function nearest({ pos_x, pos_y, elements = [] }: IslandMap, wanted: readonly number[]) {
  const spots = elements.map(({ id, pos_x: x, pos_y: y }) => ({ id, x, y })), seen = new Set([`${pos_x} ${pos_y}`]);
  const ways: Spot[][] = [[{ x: pos_x, y: pos_y }]];
  // The list is its own queue: this loop also reaches the ways pushed while it runs.
  for (const way of ways) {
    const here = way.at(-1)!, met = spots.find((spot) => wanted.includes(spot.id) && areNear(here, spot));
    // The start is cut off, so who is beside one already gets an empty way, not undefined.
    if (met) return { way: way.slice(1).map(({ x, y }) => ({ pos_x: x, pos_y: y })), at: { pos_x: met.x, pos_y: met.y }, id: met.id };
    for (const [dx, dy] of AROUND) {
      const next = { x: here.x + dx, y: here.y + dy }, key = `${next.x} ${next.y}`;
      // Elements block the ground, wanted or not.
      if (seen.has(key) || !isGround(next) || spots.some(({ x, y }) => x === next.x && y === next.y)) continue;
      seen.add(key);
      ways.push([...way, next]);
    }
  }
  return undefined;
}
