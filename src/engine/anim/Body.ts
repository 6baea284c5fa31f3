import type { Texture } from '../display/Picture';
import { Action } from './Action';
import type { AtlasData, SkeletonData, SlotPicture } from './SkeletonData';

/** A page of pictures that a skeleton is made of. */
export interface Page {
  atlas: AtlasData;
  image: Texture;
}

/** A piece of a page, its edges from 0 to 1. */
export interface Piece {
  readonly page: Texture;
  readonly left: number;
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
  /** How it lies on its bone: a, b, c, d, x, y for a square of one pixel. */
  readonly matrix: Float32Array;
}

/** What all skeletons of one name share. */
export class Body {
  readonly width: number;
  readonly height: number;
  readonly bones: readonly string[];
  /** The bone that each hangs on, -1 for none. */
  readonly parents: Int16Array;
  /** x, y, angle, scale x, scale y of each bone when it stands still. */
  readonly standing: Float32Array;
  readonly slotBones: Int16Array;
  readonly slotShows: Int16Array;
  readonly slotAlphas: Float32Array;
  readonly glows: readonly boolean[];
  /** The pieces that each slot can show; null where no page has the picture. */
  readonly pieces: readonly (readonly (Piece | null)[])[];
  readonly actions = new Map<string, Action>();
  readonly rate: number;

  constructor(
    readonly name: string,
    data: SkeletonData,
    readonly pages: readonly Page[],
  ) {
    this.rate = data.rate;
    [this.width, this.height] = data.size;
    this.bones = data.bones.map((bone) => bone.name);
    this.parents = Int16Array.from(data.bones, (bone, i) => (bone.on === undefined ? -1 : this.boneAt(bone.on, i)));
    this.standing = Float32Array.from(
      data.bones.flatMap((b) => [b.x ?? 0, b.y ?? 0, b.turn ?? 0, b.scaleX ?? 1, b.scaleY ?? 1]),
    );
    const { slots } = data;
    this.slotBones = Int16Array.from(slots, (slot) => this.boneAt(slot.on, this.bones.length));
    this.slotShows = Int16Array.from(slots, (slot) => slot.show ?? 0);
    this.slotAlphas = Float32Array.from(slots, (slot) => slot.alpha ?? 1);
    this.glows = slots.map((slot) => slot.glow ?? false);
    this.pieces = slots.map((slot) => slot.pictures.map((picture) => this.piece(picture)));
    const names = slots.map((slot) => slot.name);
    for (const [name, action] of Object.entries(data.actions)) {
      this.actions.set(name, new Action(name, action, this.bones, names));
    }
  }

  /** Are all its pages still in memory? */
  get alive(): boolean {
    return this.pages.every((page) => page.image.alive);
  }

  private boneAt(name: string, before: number): number {
    const index = this.bones.indexOf(name);
    if (index < 0 || index >= before) throw new Error(`the bone "${name}" must stand before what hangs on it`);
    return index;
  }

  private piece({ name, x = 0, y = 0, turn = 0, scaleX = 1, scaleY = 1 }: SlotPicture): Piece | null {
    const page = this.pages.find((p) => Object.hasOwn(p.atlas.pictures, name));
    if (!page) return null;
    const [left, top, width, height] = page.atlas.pictures[name]!;
    const density = page.atlas.density ?? 1;
    const w = (width / density) * scaleX;
    const h = (height / density) * scaleY;
    const cos = Math.cos((turn * Math.PI) / 180);
    const sin = Math.sin((turn * Math.PI) / 180);
    const [a, b, c, d] = [cos * w, sin * w, -sin * h, cos * h];
    const matrix = Float32Array.of(a, b, c, d, x - (a + c) / 2, y - (b + d) / 2);
    const { image } = page;
    return {
      page: image,
      left: left / image.width,
      top: top / image.height,
      right: (left + width) / image.width,
      bottom: (top + height) / image.height,
      matrix,
    };
  }
}
