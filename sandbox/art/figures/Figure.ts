import { Resvg } from '@resvg/resvg-js';
import { Body } from '../../../src/engine/anim/Body';
import { Skeleton } from '../../../src/engine/anim/Skeleton';
import { HOLD, SMOOTH, type ActionData, type AtlasData, type BoneData, type SkeletonData } from '../../../src/engine/anim/SkeletonData';
import { Dice } from '../Dice';
import { Pen } from '../Pen';
import { pictureOf } from '../raster';
import { pack } from './pack';
import { swing, type Hanging } from './swing';

/** How long the actions of a skeleton take and what happens when, as the animation tables say it. */
export interface Times {
  readonly [action: string]: {
    readonly duration: number;
    readonly events?: readonly { readonly name: string; readonly frame: number }[];
  };
}

type Change = { [K in 'x' | 'y' | 'turn' | 'scaleX' | 'scaleY' | 'alpha' | 'show' | 'tint']?: number };

/** What is where at a frame: a number turns a bone. What is not named goes on to where it is named next. */
export type Pose = { readonly [bone: string]: number | Change };

/** A pose at a frame, and how it goes on from there. */
export type Beat = readonly [frame: number, pose: Pose, way?: number];

/** Everything as it stands. */
export const REST: Pose = {};

export interface Drawing {
  /** The skeleton's file. */
  data: SkeletonData;
  /** Its one page. */
  atlas: { readonly json: AtlasData; picture(): Promise<Uint8Array> };
}

interface SlotOptions {
  /** Where the own zero point of the drawing lies, and how it is turned there. */
  at?: readonly [x: number, y: number];
  turn?: number;
  /** Which of its drawings shows, -1 for none. */
  show?: number;
  alpha?: number;
  glow?: boolean;
}

interface Slot extends SlotOptions {
  name: string;
  on: string;
  parts: readonly string[];
}

/** A drawing and the room it takes about its zero point. */
interface Part {
  art: string;
  x: number;
  y: number;
  width: number;
  height: number;
}

const STILL = { x: 0, y: 0, turn: 0, scaleX: 1, scaleY: 1, tint: 0xffffff };

/** A figure in the making. Everything is drawn and placed about its feet, as it stands; up is less than 0. */
export class Figure {
  readonly dice: Dice;
  readonly pen: Pen;
  private readonly actions: Record<string, ActionData> = {};
  private readonly bones: BoneData[] = [{ name: 'root' }];
  private readonly places = new Map<string, readonly [number, number]>([['root', [0, 0]]]);
  private readonly slots: Slot[] = [];
  private readonly parts = new Map<string, Part>();
  /** The names of the parts by their drawings: what several slots show is kept once. */
  private readonly drawn = new Map<string, string>();
  private readonly hanging: Hanging[] = [];
  /** Where the head is, and how much room a portrait of it takes. */
  face: readonly [x: number, y: number, size: number] = [0, -80, 110];
  isPerson = false;

  constructor(
    name: string,
    private readonly size: readonly [width: number, height: number],
    /** Dots of the page for each pixel of the figure. */
    private readonly density = 2,
  ) {
    this.dice = new Dice(name);
    this.pen = new Pen(this.dice);
  }

  /** A bone whose joint lies there. One that hangs follows the others late, the lighter the more. */
  bone(name: string, on: string, x: number, y: number, lightness = 0): void {
    const [px, py] = this.places.get(on)!;
    this.places.set(name, [x, y]);
    this.bones.push({ name, on, x: x - px, y: y - py });
    if (lightness) this.hanging.push({ bone: name, on, lightness });
  }

  /** How it stands: every action begins there. */
  stand(pose: Pose): void {
    for (const [name, change] of Object.entries(pose)) {
      const bone = this.bones.find((one) => one.name === name);
      if (!bone) continue;
      const { x = 0, y = 0, turn = 0, scaleX = 1, scaleY = 1 } = wide(change);
      Object.assign(bone, { x: (bone.x ?? 0) + x, y: (bone.y ?? 0) + y, turn, scaleX, scaleY });
    }
  }

  /** Something seen, in front of all before it. Of several drawings one shows at a time. */
  slot(name: string, on: string, art: string | readonly string[], options: SlotOptions = {}): void {
    const arts = typeof art === 'string' ? [art] : art;
    const parts = arts.map((one, i) => {
      let part = this.drawn.get(one);
      if (!part) {
        this.drawn.set(one, (part = `${name}${i || ''}`));
        this.parts.set(part, { art: one, x: 0, y: 0, width: 0, height: 0 });
      }
      return part;
    });
    this.slots.push({ name, on, parts, ...options });
  }

  /** What it does from beat to beat. Bones and slots that it does not have are passed over. */
  act(name: string, { duration, events }: Times[string], beats: readonly Beat[]): void {
    const bones: Record<string, Record<string, number[]>> = {};
    const slots: Record<string, Record<string, number[]>> = {};
    const used = new Set<string>();
    for (const [, pose] of beats) {
      for (const [part, change] of Object.entries(pose)) {
        for (const what of Object.keys(wide(change))) used.add(`${part} ${what}`);
      }
    }
    for (const use of used) {
      const [part, what] = use.split(' ') as [string, keyof Change];
      const slot = what === 'alpha' || what === 'show' || what === 'tint';
      if (slot ? !this.slots.some((s) => s.name === part) : !this.places.has(part)) continue;
      const still = this.still(part, what);
      const hold = what === 'show' ? HOLD : undefined;
      const keys = beats.flatMap(([frame, pose, way = SMOOTH]) => {
        const value = pose[part] === undefined ? undefined : wide(pose[part])[what];
        return value === undefined && pose !== REST ? [] : [Math.round(frame), value ?? still, hold ?? way];
      });
      if (keys[0]! > 0) keys.unshift(0, still, hold ?? SMOOTH);
      ((slot ? slots : bones)[part] ??= {})[what] = keys;
    }
    const cues = (events ?? []).map((event) => [event.frame, event.name] as const);
    this.actions[name] = { frames: duration, bones, slots, cues };
  }

  /** The figure as its files hold it. */
  build(): Drawing {
    const { density } = this;
    this.measure();
    const data = this.data();
    swing(data, this.hanging);
    const page = pack([...this.parts].map(([name, { width, height }]) => [name, width * density, height * density]));
    let sheet = '';
    for (const [name, [x, y]] of Object.entries(page.pictures)) {
      const part = this.parts.get(name)!;
      sheet += this.pen.at(x / density - part.x, y / density - part.y, part.art);
    }
    const svg = this.pen.svg(page.width / density, page.height / density, sheet);
    return {
      data,
      atlas: {
        json: { density, pictures: page.pictures },
        picture: () => pictureOf(svg, density, svg.includes('<text'), undefined, 1),
      },
    };
  }

  /** What it looks like at a frame of an action, to be put among other drawings of this figure's pen. */
  posed(action = 'loading', frame = 0): string {
    this.measure();
    const data = this.data();
    const names = [...this.parts.keys()];
    const pictures = Object.fromEntries(
      names.map((name, i) => [name, [i, 0, this.parts.get(name)!.width, this.parts.get(name)!.height] as const]),
    );
    // On a page of one dot, the left edge of a piece is its number.
    const image = { width: 1, height: 1, alive: true, shown: 0 };
    const skeleton = new Skeleton(new Body('', data, [{ atlas: { pictures }, image }]));
    skeleton.showAt(action, frame / data.rate);
    return skeleton.$slots
      .filter((slot) => slot.piece && slot.alpha > 0)
      .map((slot) => {
        const part = this.parts.get(names[slot.piece!.left]!)!;
        const [w, h] = [part.width, part.height];
        const matrix = [slot.a / w, slot.b / w, slot.c / h, slot.d / h, slot.x, slot.y].map((n) => n.toFixed(4)).join(' ');
        const seen = slot.alpha < 1 ? ` opacity="${slot.alpha.toFixed(2)}"` : '';
        return `<g transform="matrix(${matrix}) translate(${-part.x} ${-part.y})"${seen}>${part.art}</g>`;
      })
      .join('');
  }

  /** The value that a bone or slot has when nothing moves it. */
  private still(part: string, what: keyof Change): number {
    const slot = this.slots.find((s) => s.name === part);
    if (what === 'alpha') return slot?.alpha ?? 1;
    if (what === 'show') return slot?.show ?? 0;
    return STILL[what];
  }

  private measure() {
    for (const [name, part] of this.parts) {
      if (part.width) continue;
      const box = new Resvg(this.pen.svg(100, 100, unclipped(part.art)), { font: { loadSystemFonts: false } }).getBBox();
      if (!box) throw new Error(`the part "${name}" of a figure shows nothing`);
      part.x = Math.floor(box.x);
      part.y = Math.floor(box.y);
      part.width = Math.ceil(box.x + box.width) - part.x;
      part.height = Math.ceil(box.y + box.height) - part.y;
    }
  }

  private data(): SkeletonData {
    const slots = this.slots.map(({ name, on, parts, at: [x, y] = [0, 0], turn = 0, ...rest }) => {
      const [bx, by] = this.places.get(on)!;
      const cos = Math.cos((turn * Math.PI) / 180);
      const sin = Math.sin((turn * Math.PI) / 180);
      const pictures = parts.map((picture) => {
        const part = this.parts.get(picture)!;
        const [mx, my] = [part.x + part.width / 2, part.y + part.height / 2];
        return { name: picture, x: round(x - bx + mx * cos - my * sin), y: round(y - by + mx * sin + my * cos), turn };
      });
      return { name, on, pictures, ...rest };
    });
    return { rate: 60, size: this.size, bones: this.bones, slots, actions: this.actions };
  }
}

/** Without what is cut to a shape: it lies within that shape, but would be measured whole. */
function unclipped(svg: string): string {
  let out = '';
  let from = 0;
  for (let at = svg.indexOf('<g clip-path'); at >= 0; at = svg.indexOf('<g clip-path', from)) {
    out += svg.slice(from, at);
    const tags = /<(\/?)g\b/g;
    tags.lastIndex = at;
    let depth = 0;
    do depth += tags.exec(svg)![1] ? -1 : 1;
    while (depth);
    from = tags.lastIndex + 1;
  }
  return out + svg.slice(from);
}

const round = (value: number) => Math.round(value * 100) / 100;
const wide = (change: number | Change): Change => (typeof change === 'number' ? { turn: change } : change);
