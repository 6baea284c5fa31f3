import type { Area } from './geometry';
import type { Texture } from './Picture';

/** A picture that was loaded, or a part of one. */
export class ImageTexture implements Texture {
  alive = true;
  shown = 0;
  /** What the drawing keeps for it. */
  $drawn: { free(): void } | null = null;
  /** The picture that this is a part of, or itself. */
  readonly $whole: ImageTexture;

  /** `image` is what a browser can draw; without a screen there is none. `area` is the part in the whole's pixels. */
  constructor(
    readonly width: number,
    readonly height: number,
    readonly $image: ImageBitmap | HTMLImageElement | HTMLCanvasElement | null,
    readonly $area: Area | null = null,
    whole?: ImageTexture,
  ) {
    this.$whole = whole ?? this;
  }

  /** A part of it as a picture of its own. */
  part(area: Area): ImageTexture {
    return new ImageTexture(area.width, area.height, this.$image, area, this.$whole);
  }

  /** Gives its memory back; the parts of a picture die with it, one by one. */
  dispose(): void {
    if (!this.alive) return;
    this.alive = false;
    this.$drawn?.free();
    this.$drawn = null;
    if (this.$whole === this && this.$image && 'close' in this.$image) this.$image.close();
  }
}
