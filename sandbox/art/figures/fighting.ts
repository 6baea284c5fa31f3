import { EASE_IN, EASE_OUT, HOLD, LINE, PAST } from '../../../src/engine/anim/SkeletonData';
import { REST, type Beat, type Figure, type Pose, type Times } from './Figure';

/** How a figure strikes: it draws back, and it hits. */
export interface Strike {
  back: Pose;
  hit: Pose;
  /** Something flies to the target and arrives when it hits. */
  flies?: boolean;
}

type Time = Times[string];

/** The frames at which it hits. */
const hits = ({ duration, events = [] }: Time) => {
  const frames = events.filter((e) => e.name.startsWith('hit')).map((e) => e.frame);
  return frames.length ? frames : [duration * 0.5];
};

/** Drawing back before each hit, and back to rest after the last. */
export function strike(time: Time, { back, hit, flies }: Strike, first = 0): Beat[] {
  const { duration } = time;
  const beats: Beat[] = first ? [] : [[0, REST]];
  let last = first;
  for (const frame of hits(time)) {
    const lands = flies ? last + (frame - last) * 0.62 : frame;
    if (lands - last < 4) continue;
    beats.push([last + (lands - last) * 0.58, back, EASE_IN], [lands, hit, EASE_OUT]);
    if (flies) beats.push([lands - 1, { shot: { x: 0, alpha: 0 } }, HOLD], [lands + 1, { shot: { x: 0, alpha: 1 } }, LINE], [frame, { shot: { x: 190, alpha: 1 } }, HOLD], [frame + 1, { shot: { x: 0, alpha: 0 } }, HOLD]);
    last = Math.max(lands, flies ? frame + 1 : lands);
  }
  if (duration - last > 12) beats.push([last + 6, hit]);
  if (duration > last) beats.push([duration, REST]);
  return beats;
}

/** The arc that a blade leaves in the air, at each hit. */
export function trail(time: Time): Beat[] {
  return [
    [0, { arc: { alpha: 0, scaleX: 0.6, scaleY: 0.6, turn: -50 } }, HOLD],
    ...hits(time).flatMap((frame): Beat[] => [
      [Math.max(1, frame - 4), { arc: { alpha: 0, scaleX: 0.7, scaleY: 0.7, turn: -50 } }, EASE_OUT],
      [frame - 1, { arc: { alpha: 1, scaleX: 1, scaleY: 1, turn: 0 } }, LINE],
      [frame + 3, { arc: { alpha: 0.9, scaleX: 1.08, scaleY: 1.08, turn: 14 } }, EASE_OUT],
      [frame + 10, { arc: { alpha: 0, scaleX: 1.16, scaleY: 1.12, turn: 26 } }, HOLD],
    ]),
  ];
}

/** Lays beats over each other in the order of their frames. */
export const together = (...lists: readonly (readonly Beat[])[]): Beat[] => lists.flat().sort((a, b) => a[0] - b[0]);

/** How a figure is thrown through the air, and how it lies in the end. */
export interface Fall {
  flung: Pose;
  fallen: Pose;
}

/** A person whose hip is so high above the ground, and who is so thick when he lies there. */
export const personFall = (hip: number, thick: number): Fall => ({
  flung: { hip: { turn: -38, x: -4, y: -6 }, head: -14, armFar: -50, armNear: 50, legFar: -26, legNear: 20, eyes: { show: 2 } },
  fallen: { hip: { turn: -86, x: -hip / 2, y: hip - thick }, head: -6, armFar: 30, weapon: 112, armNear: 24, legFar: 10, legNear: -8, eyes: { show: 2 } },
});

/** A pose with its body somewhere else. */
const moved = (pose: Pose, turn: number, x: number, y: number): Pose => {
  const { hip } = pose;
  const from = typeof hip === 'object' ? hip : {};
  return { ...pose, hip: { ...from, turn: (from.turn ?? 0) + turn, x: (from.x ?? 0) + x, y: (from.y ?? 0) + y } };
};

/** What every figure does when it is hurt, thrown about or beaten. */
export function suffer(figure: Figure, times: Times, { flung, fallen }: Fall): void {
  const beats: Record<string, (d: number) => Beat[]> = {
    behit: (d) => [
      [0, { eyes: { show: 2 } }, EASE_OUT],
      [d * 0.25, { hip: { x: -11, turn: -9 }, chest: -10, head: -12, armFar: -24, armNear: 30, wingFar: -20, wingNear: 20, eyes: { show: 2 } }, EASE_OUT],
      [d * 0.6, { hip: { x: -7, turn: 3 }, chest: 4, head: 5 }],
      [d, REST],
    ],
    dead: (d) => [
      [0, { eyes: { show: 2 } }, EASE_OUT],
      [d * 0.3, moved(flung, -6, -10, -20), EASE_IN],
      [d * 0.62, fallen, EASE_OUT],
      [d * 0.74, moved(fallen, 5, -3, -7), EASE_IN],
      [d * 0.86, fallen],
      [d, fallen],
    ],
    death: () => [[0, fallen]],
    float: (d) => [
      [0, flung],
      [d / 2, moved({ ...flung, armFar: -66, armNear: 62, legFar: -12 }, -8, 0, -6)],
      [d, flung],
    ],
    float_behit: (d) => [
      [0, flung, EASE_OUT],
      [d * 0.35, moved({ ...flung, head: -26, legFar: -44 }, -24, -8, -8)],
      [d, flung],
    ],
    up1: (d) => [
      [0, { eyes: { show: 2 } }, EASE_OUT],
      [d * 0.4, flung],
      [d, moved(flung, -28, 0, -4)],
    ],
    up2: (d) => [
      [0, moved(flung, -28, 0, -4), EASE_IN],
      [d * 0.6, { hip: { turn: -12, x: 0, y: 14 }, legFar: -20, legNear: 20, eyes: { show: 2 } }, PAST],
      [d, REST],
    ],
  };
  for (const [name, make] of Object.entries(beats)) {
    const time = times[name];
    if (time) figure.act(name, time, make(time.duration));
  }
}
