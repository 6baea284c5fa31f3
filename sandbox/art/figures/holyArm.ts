/*
 * Builds the floating picture of a holy weapon or a piece of destiny from the drawing of the
 * matching item. The name decides the row looked up, the size and whether it sleeps. A sleeping
 * one is recoloured as stone and lies still; the others glow and bob.
 */
import { SMOOTH } from '../../../src/engine/anim/SkeletonData';
import { fit } from '../fit';
import { drawItem, formFor, lookOf } from '../items/item';
import { formOf } from '../items/forms';
import { rowsOf } from '../rows';
import { Figure, type Times } from './Figure';

const SIDE = 400;
/** In stone it is drawn at the size at which stands show the others. */
const STONE_SIDE = 200;
const DISC_SIDE = 205;
const LOOP = 90;
const STONE = { tone: '#9aa2b6', accent: '#7c8398', metal: '#b4bac8' } as const;

const DESTINY = /^mingge(\d+)$/;

/** "1hui" is the first holy weapon while it sleeps, "1cheng" once it is awake; "mingge1" is the first piece of destiny. */
export const isHolyArm = (name: string): boolean => /^\d+(hui|cheng)$/.test(name) || DESTINY.test(name);

export function holyArm(name: string, times: Times = {}): Figure {
  const figure = new Figure(name, [SIDE * 1.4, SIDE * 1.4], 1);
  const { pen } = figure;
  const destiny = Number(DESTINY.exec(name)?.[1] ?? 0);
  // "1hui" reads row 32001 and "mingge3" row 17010003; a missing row falls back to the defaults.
  const { ItemName = '神兵', Rare = 8 } = rowsOf('ItemData')[destiny ? 17010000 + destiny : 32000 + parseInt(name)] ?? {};
  const thing = { name: ItemName as string, rare: destiny ? Number(Rare) : 8, ...(destiny ? { kind: 17 } : { kind: 3, subKind: 306 }) };
  const sleeps = name.endsWith('hui');
  const side = destiny ? DISC_SIDE : sleeps ? STONE_SIDE : SIDE;
  const art = sleeps ? formOf(formFor(thing))(pen, { ...lookOf(pen, thing.name, 4), ...STONE }) : drawItem(pen, thing);
  figure.bone('arm', 'root', 0, 0);
  if (!sleeps) figure.slot('glow', 'root', pen.halo(0, 0, side * 0.6, '#ffe08a', 0.7));
  // The art counts as 100 units wide, so a side of 400 scales it by 4, and half a side centres it.
  figure.slot('arm', 'arm', pen.at(-side / 2, -side / 2, fit(pen, art), 0, side / 100));
  const float = sleeps ? 0 : -14;
  for (const [action, time] of Object.entries({ effect: { duration: LOOP }, loop: { duration: LOOP }, ...times })) {
    // It starts and ends at y 0, so the loop has no jump.
    figure.act(action, time, [[0, { arm: { y: 0 } }, SMOOTH], [time.duration / 2, { arm: { y: float } }, SMOOTH], [time.duration, { arm: { y: 0 } }]]);
  }
  return figure;
}
