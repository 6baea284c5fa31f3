import { Body } from '../../../src/engine/anim/Body';
import { Skeleton } from '../../../src/engine/anim/Skeleton';
import { LINE, type ActionData, type SkeletonData } from '../../../src/engine/anim/SkeletonData';

/** A bone that only follows: hair, ribbons, a cape. */
export interface Hanging {
  bone: string;
  on: string;
  lightness: number;
}

const STEP = 2;
const KEPT = 4;
/** What is played over and over, so that its end must meet its beginning. */
const LOOPS = /^(loading|run|float)1?$/;

/** Writes into each action how the hanging bones trail behind what carries them. */
export function swing(data: SkeletonData, hanging: readonly Hanging[]): void {
  if (!hanging.length) return;
  const skeleton = new Skeleton(new Body('', data, []));
  for (const [name, action] of Object.entries(data.actions)) {
    const seen = watch(skeleton, name, action.frames, data, hanging);
    hanging.forEach((one, i) => hang(action, one, seen[i]!, LOOPS.test(name)));
  }
}

interface Carrier {
  x: number;
  angle: number;
}

function watch(skeleton: Skeleton, name: string, frames: number, data: SkeletonData, hanging: readonly Hanging[]): Carrier[][] {
  const seen: Carrier[][] = hanging.map(() => []);
  const joints = hanging.map(({ bone }) => data.bones.find((b) => b.name === bone)!);
  for (let frame = 0; frame <= frames; frame += STEP) {
    skeleton.showAt(name, frame / data.rate);
    hanging.forEach(({ on }, i) => {
      const [a, b, c, , x] = skeleton.$bone(on) as [number, number, number, number, number];
      const { x: jx = 0, y: jy = 0 } = joints[i]!;
      seen[i]!.push({ x: a * jx + c * jy + x, angle: (Math.atan2(b, a) * 180) / Math.PI });
    });
  }
  return seen;
}

function hang(action: ActionData, { bone, lightness }: Hanging, carrier: readonly Carrier[], loops: boolean) {
  const keys: number[] = [];
  let angle = 0;
  let speed = 0;
  const count = carrier.length;
  // A loop is swung through twice, so that it has come into its swing when it is written down.
  for (let pass = loops ? 0 : 1; pass < 2; pass++) {
    keys.length = 0;
    for (let i = 0; i < count; i++) {
      const { x, angle: turned } = carrier[i]!;
      const before = carrier[i ? i - 1 : loops ? count - 2 : 0] ?? carrier[i]!;
      const wind = Math.sin((i / Math.max(1, count - 1)) * Math.PI * 2) * 0.35;
      const pull = Math.max(-12, Math.min(12, x - before.x));
      speed += (-angle * 0.11 + pull * 1.1 + wind) * lightness - speed * 0.22;
      angle = Math.max(-70, Math.min(70, angle + speed));
      if ((i * STEP) % KEPT === 0 || i === count - 1) keys.push(i * STEP, Math.round((angle - turned * 0.7) * 10) / 10, LINE);
    }
  }
  if (loops && keys.length > 6) keys[keys.length - 2] = keys[1]!;
  const bones = action.bones as Record<string, { turn?: number[] }>;
  bones[bone] = { ...bones[bone], turn: keys };
}
