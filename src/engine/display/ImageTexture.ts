import type { Area } from './geometry';
import type { Texture } from './Picture';

/** A picture that was loaded, or a part of one. */
export class ImageTexture implements Texture {
  alive = true;
  shown = 0;
  slice: Area | null = null;
  readonly width: number;
  readonly height: number;
  /** What the drawing keeps for it. */
  $drawn: { free(): void } | null = null;
  /** The picture that this is a part of, or itself. */
  readonly $whole: ImageTexture;

  /**
   * `image` is what a browser can draw; without a screen there is none. Its sizes are pixels of its own, of which
   * `scale` make one of the stage. `area` is the part of the image that it shows.
   */
  constructor(
    width: number,
    height: number,
    readonly $image: ImageBitmap | HTMLImageElement | HTMLCanvasElement | null,
    readonly scale = 1,
    readonly $area: Area = { x: 0, y: 0, width, height },
    whole?: ImageTexture,
  ) {
    this.width = width / scale;
    this.height = height / scale;
    this.$whole = whole ?? this;
  }

  /** A part of it as a picture of its own, in the pixels of the image. */
  part(area: Area): ImageTexture {
    return new ImageTexture(area.width, area.height, this.$image, this.scale, area, this.$whole);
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
