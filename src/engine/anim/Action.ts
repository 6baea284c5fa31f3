import { EASE_IN, EASE_OUT, HOLD, PAST, SMOOTH, type ActionData, type Keys } from './SkeletonData';

/** One value that changes over the frames of an action. */
export class Track {
  private readonly frames: Float32Array;
  private readonly values: Float64Array;
  private readonly ways: Uint8Array;

  /** `at` is the place of the value among those it belongs to; a `factor` multiplies what stands there. */
  constructor(
    readonly at: number,
    keys: Keys,
    readonly factor = false,
  ) {
    const count = Math.floor(keys.length / 3);
    this.frames = new Float32Array(count);
    this.values = new Float64Array(count);
    this.ways = new Uint8Array(count);
    for (let i = 0; i < count; i++) {
      this.frames[i] = keys[i * 3]!;
      this.values[i] = keys[i * 3 + 1]!;
      this.ways[i] = keys[i * 3 + 2]!;
    }
  }

  /** The last key at or before that frame. */
  private keyAt(frame: number): number {
    const { frames } = this;
    let i = frames.length - 1;
    while (i > 0 && frames[i]! > frame) i--;
    return i;
  }

  /** How far the way from that key to the next has gone. */
  private part(i: number, frame: number): number {
    const way = this.ways[i];
    if (way === HOLD || i + 1 >= this.frames.length) return 0;
    const from = this.frames[i]!;
    const t = (frame - from) / (this.frames[i + 1]! - from);
    if (t <= 0) return 0;
    switch (way) {
      case SMOOTH:
        return t * t * (3 - 2 * t);
      case EASE_IN:
        return t * t;
      case EASE_OUT:
        return t * (2 - t);
      case PAST:
        return 1 + 2.7 * (t - 1) ** 3 + 1.7 * (t - 1) ** 2;
      default:
        return t;
    }
  }

  valueAt(frame: number): number {
    const i = this.keyAt(frame);
    const value = this.values[i]!;
    const part = this.part(i, frame);
    return part ? value + (this.values[i + 1]! - value) * part : value;
  }

  /** The same for a colour: red, green and blue go their own ways. */
  colourAt(frame: number): number {
    const i = this.keyAt(frame);
    const a = this.values[i]!;
    const part = Math.min(1, this.part(i, frame));
    if (!part) return a;
    const b = this.values[i + 1]!;
    const mix = (shift: number) => {
      const from = (a >> shift) & 255;
      return Math.round(from + (((b >> shift) & 255) - from) * part) << shift;
    };
    return mix(16) | mix(8) | mix(0);
  }
}

const PLACES = ['x', 'y', 'turn', 'scaleX', 'scaleY'] as const;

/** One thing that a skeleton can do, ready to be played. */
export class Action {
  readonly frames: number;
  /** `at` counts five values a bone. */
  readonly bones: Track[] = [];
  /** `at` is the slot. */
  readonly shows: Track[] = [];
  readonly alphas: Track[] = [];
  readonly tints: Track[] = [];
  readonly order: { frame: number; slots: number[] }[];
  readonly cues: { frame: number; name: string }[];

  constructor(
    readonly name: string,
    data: ActionData,
    bones: readonly string[],
    slots: readonly string[],
  ) {
    this.frames = data.frames;
    for (const [bone, keys] of Object.entries(data.bones ?? {})) {
      const index = place(bones, bone, name);
      PLACES.forEach((what, i) => {
        if (keys[what]?.length) this.bones.push(new Track(index * 5 + i, keys[what], i > 2));
      });
    }
    for (const [slot, keys] of Object.entries(data.slots ?? {})) {
      const index = place(slots, slot, name);
      if (keys.show?.length) this.shows.push(new Track(index, keys.show));
      if (keys.alpha?.length) this.alphas.push(new Track(index, keys.alpha));
      if (keys.tint?.length) this.tints.push(new Track(index, keys.tint));
    }
    this.order = (data.order ?? []).map(([frame, names]) => ({
      frame,
      slots: names.map((slot) => place(slots, slot, name)),
    }));
    this.cues = (data.cues ?? []).map(([frame, cue]) => ({ frame, name: cue })).sort((a, b) => a.frame - b.frame);
  }
}

function place(names: readonly string[], name: string, action: string): number {
  const index = names.indexOf(name);
  if (index < 0) throw new Error(`the action "${action}" moves "${name}", which is not there`);
  return index;
}
