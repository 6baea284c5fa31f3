/** How a value goes on from a key to the next. */
export const LINE = 0;
export const HOLD = 1;
/** Begins and ends softly. */
export const SMOOTH = 2;
/** Begins softly. */
export const EASE_IN = 3;
/** Ends softly. */
export const EASE_OUT = 4;
/** Shoots a little past the next key and comes back. */
export const PAST = 5;

/** Frame, value, how it goes on; and so on for each key. */
export type Keys = readonly number[];

/** A bone. Parents stand before their children; angles are in degrees, clockwise. */
export interface BoneData {
  name: string;
  /** The name of the bone it hangs on. */
  on?: string;
  x?: number;
  y?: number;
  turn?: number;
  scaleX?: number;
  scaleY?: number;
}

/** A picture of the atlas, its middle placed on the slot's bone. */
export interface SlotPicture {
  name: string;
  x?: number;
  y?: number;
  turn?: number;
  scaleX?: number;
  scaleY?: number;
}

/** A place for one of several pictures. The slots stand back to front. */
export interface SlotData {
  name: string;
  on: string;
  pictures: readonly SlotPicture[];
  /** Which picture shows, -1 for none; 0 unless given. */
  show?: number;
  alpha?: number;
  /** Adds its light to what lies behind it. */
  glow?: boolean;
}

/** Places and angles are added to the standing body's, scales multiply them. */
export type BoneKeys = { readonly [K in 'x' | 'y' | 'turn' | 'scaleX' | 'scaleY']?: Keys };

export type SlotKeys = { readonly [K in 'show' | 'alpha' | 'tint']?: Keys };

export interface ActionData {
  /** Its length in frames. */
  frames: number;
  bones?: { readonly [bone: string]: BoneKeys };
  slots?: { readonly [slot: string]: SlotKeys };
  /** From a frame on, the slots lie in this order, back to front. */
  order?: readonly (readonly [frame: number, slots: readonly string[]])[];
  /** What is announced, and at which frame. */
  cues?: readonly (readonly [frame: number, name: string])[];
}

/** A body that moves, as its file holds it. */
export interface SkeletonData {
  /** Frames a second. */
  rate: number;
  /** Width and height of the standing body, for what is laid over it or hangs above it. */
  size: readonly [width: number, height: number];
  bones: readonly BoneData[];
  slots: readonly SlotData[];
  actions: { readonly [name: string]: ActionData };
}

/** Where the pictures of a skeleton lie on one page. */
export interface AtlasData {
  /** Dots of the page for each pixel of the body; 1 unless given. */
  density?: number;
  pictures: { readonly [name: string]: readonly [x: number, y: number, width: number, height: number] };
}
