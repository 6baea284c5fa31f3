import type { ClubriskElementRmData } from '../../../build/types/tables';
import { Random } from '../../../src/engine/core/random';
import { tables } from '../../data';

export const MAP = 1;
const AROUND = [[0, 0], [0, -1], [1, 0], [0, 1], [-1, 0]] as const;

export interface Spot {
  x: number;
  y: number;
}

/** Who or what stands on the island in a season. */
export interface Placed extends Spot {
  id: number;
  no: number;
}

export const rowOf = ({ no }: Placed): ClubriskElementRmData => tables.ClubriskElementRmData[no]!;

const cellAt = ({ x, y }: Spot) => tables.ClubriskCellRmData[tables.ClubriskMapRmData[MAP]!.Cells[y]?.[x] ?? ''];

export const isGround = (spot: Spot): boolean => {
  const cell = cellAt(spot);
  return !!cell?.Tile && !cell.Description;
};

export const areNear = (a: Spot, b: Spot): boolean => Math.abs(a.x - b.x) + Math.abs(a.y - b.y) <= 1;

/** All that stands there: for all members of a guild the same, and in each season at other places. */
export function placedIn(season: number, guild: number): Placed[] {
  const { Cells, Elements, Start: [x = 0, y = 0] } = tables.ClubriskMapRmData[MAP]!, all: Placed[] = [];
  const random = new Random(season * 7919 + guild);
  const put = (no: number, spot: Spot) => void all.push({ id: all.length + 1, no, ...spot });
  for (const { No, At } of Elements) if (At) put(No, { x: At[0]!, y: At[1]! });
  // Nobody stands beside another one, nor where the party begins.
  const free = Cells.flatMap((row, at) => [...row].map((_, i) => ({ x: i, y: at })))
    .filter((spot) => cellAt(spot)?.IsOpen && !areNear(spot, { x, y }));
  for (const { No, Cnt = 0 } of Elements) {
    for (let i = 0; i < Cnt; i++) {
      const spots = free.filter((spot) => !all.some((one) => AROUND.some(([dx, dy]) => one.x === spot.x + dx && one.y === spot.y + dy)));
      const spot = random.pick(spots.length ? spots : free.filter((one) => !all.some((other) => other.x === one.x && other.y === one.y)));
      if (spot) put(No, spot);
    }
  }
  return all;
}
