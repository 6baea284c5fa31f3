import { CONTENT } from './changes';
import type { Area } from './geometry';
import { Visual } from './Visual';

/** A picture that is in memory; what draws keeps the rest. */
export interface Texture {
  readonly width: number;
  readonly height: number;
  /** False once it was released. */
  readonly alive: boolean;
}

/** Brings a texture for a name or an address; filled by the assets. */
export const pictures = {
  /** The texture where it is in already, else null and a later call of `ready`. */
  find(_source: string, _ready: (texture: Texture | null) => void): Texture | null {
    return null;
  },
};

/** Shows a picture, stretched to its box or cut in nine. */
export class Picture extends Visual {
  private wanted: string | Texture | null = null;
  private texture: Texture | null = null;
  private nine: Area | null = null;

  constructor(source: string | Texture | null = null) {
    super();
    this.source = source;
  }

  /** A name of the manifest, an address (it holds a "/"), a texture, or nothing. Raises "loaded" when it is in. */
  get source() {
    return this.wanted;
  }
  set source(value: string | Texture | null) {
    this.wanted = value;
    this.$texture = typeof value === 'object' ? value : null;
  }

  /** The inner area that stretches; what lies around it keeps its size. */
  get slice() {
    return this.nine;
  }
  set slice(value: Area | null) {
    this.nine = value;
    this.$mark(CONTENT);
  }

  get $texture() {
    return this.texture;
  }
  set $texture(value: Texture | null) {
    if (this.texture === value) return;
    this.texture = value;
    this.$mark(CONTENT);
    this.$askMeasure();
  }

  override $measure() {
    this.$measuredWidth = this.texture?.width ?? 0;
    this.$measuredHeight = this.texture?.height ?? 0;
  }
}
