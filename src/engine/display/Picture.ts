import { frames } from '../core/FrameClock';
import { changes, CONTENT, LOOK } from './changes';
import type { Area } from './geometry';
import { Visual } from './Visual';

declare module '../core/Emitter' {
  interface Signals {
    /** The picture is in, with its size. */
    loaded: Signal<void>;
  }
}

/** A picture that is in memory; what draws keeps the rest. */
export interface Texture {
  readonly width: number;
  readonly height: number;
  /** False once it was released. */
  readonly alive: boolean;
  /** How many objects on the stage show it. */
  shown: number;
  /** The inner area that stretches where the picture is a frame. */
  readonly slice?: Area | null;
}

/** Brings a texture for a name or an address; filled by the assets. */
export const pictures = {
  /** The texture where it is in already, else null and a later call of `ready`. */
  find(_source: string, _ready: (texture: Texture | null) => void): Texture | null {
    return null;
  },
};

/** A picture that comes late becomes clear in so many milliseconds. */
const FADE = 120;

/**
 * Shows a picture, stretched to its box or cut in nine. It has its texture only while it is on the stage, and loads
 * it only when it is to be seen.
 */
export class Picture extends Visual {
  /** Does a faint shape stand in its box while it is on its way? */
  placeholder = false;
  private $source: string | Texture | null = null;
  private $slice: Area | null = null;
  private $held: Texture | null = null;
  private $counted: Texture | null = null;
  /** The size of the last texture, kept while it is away. */
  private $size = { width: 0, height: 0 };
  /** How much of a late one is to be seen yet. */
  $clear = 1;
  private $cameAt = 0;
  private $isComing = false;

  constructor(source: string | Texture | null = null) {
    super();
    this.source = source;
  }

  /** A name of the manifest, an address (it holds a "/"), a texture, or nothing. Raises "loaded" when it is in. */
  get source() {
    return this.$source;
  }
  set source(value: string | Texture | null) {
    if (this.$source === value) return;
    this.$source = value;
    this.$isComing = false;
    if (value && typeof value === 'object') {
      this.$show(value);
      return;
    }
    this.$hold(null);
    this.$seek();
    if (!this.$held) this.$resize({ width: 0, height: 0 });
  }

  /** Is it to be seen, and still on its way? */
  get isComing(): boolean {
    return this.$isComing && !!this.$stage && this.visible;
  }

  /** The inner area that stretches; what lies around it keeps its size. Frames bring their own where none is set. */
  get slice(): Area | null {
    return this.$slice ?? this.$held?.slice ?? null;
  }
  set slice(value: Area | null) {
    this.$slice = value;
    this.$mark(CONTENT);
  }

  /** What it shows now. */
  get $texture(): Texture | null {
    return this.$held;
  }

  /** Told only how high it is, it keeps its form; a frame does not. */
  override $measure() {
    const { $size: { width, height }, $ownHeight: high } = this;
    this.$measuredWidth = high > 0 && height && !this.slice ? (width * high) / height : width;
    this.$measuredHeight = height;
  }

  override $visibilityChanged() {
    this.$seek();
  }

  override $tellEntered() {
    super.$tellEntered();
    this.$count();
    this.$seek();
  }

  override $tellLeft() {
    super.$tellLeft();
    if (this.$stage) return;
    if (typeof this.$source === 'string') this.$hold(null);
    else this.$count();
  }

  private $seek() {
    const source = this.$source;
    if (!source || typeof source !== 'string' || this.$held || !this.$stage || !this.visible) return;
    const texture = pictures.find(source, (found) => {
      if (this.$source !== source) return;
      this.$isComing = false;
      if (this.placeholder) this.$mark(CONTENT);
      if (!found || !this.$stage || this.$held) return;
      this.$fadeIn();
      this.$show(found);
    });
    this.$isComing = !texture;
    if (texture) this.$show(texture);
    else if (this.placeholder) this.$mark(CONTENT);
  }

  private $fadeIn() {
    if (!changes.noted) return;
    this.$clear = 0;
    this.$cameAt = frames.now;
    frames.every(this.$clearUp, this);
  }

  private $clearUp() {
    this.$clear = this.$stage ? Math.min(1, (frames.now - this.$cameAt) / FADE) : 1;
    if (this.$clear === 1) frames.drop(this.$clearUp, this);
    this.$mark(LOOK);
  }

  private $show(texture: Texture) {
    this.$hold(texture);
    this.$resize(texture);
    this.raise('loaded');
  }

  private $hold(texture: Texture | null) {
    if (this.$held === texture) return;
    this.$held = texture;
    this.$mark(CONTENT);
    this.$count();
  }

  private $count() {
    const next = this.$stage ? this.$held : null;
    if (this.$counted === next) return;
    if (this.$counted) this.$counted.shown--;
    if (next) next.shown++;
    this.$counted = next;
  }

  private $resize({ width, height }: { width: number; height: number }) {
    if (this.$size.width === width && this.$size.height === height) return;
    this.$size = { width, height };
    this.$askMeasure();
  }
}
