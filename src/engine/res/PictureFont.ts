import type { ImageTexture } from '../display/ImageTexture';
import type { BitmapFont, BitmapLetter } from '../text/BitmapFont';

/**
 * The file of a font of pictures, in the pixels of its image: x, y, width and height of each letter, and where it
 * differs its offset and step.
 */
export interface FontData {
  /** The image beside the file; left out, it has the same name and ends in ".png". */
  image?: string;
  /** From one line to the next; left out, as far as the lowest letter reaches. */
  lineHeight?: number;
  letters: Record<
    string,
    readonly [x: number, y: number, width: number, height: number, offsetX?: number, offsetY?: number, step?: number]
  >;
}

/** A font of pictures that was loaded. */
export class PictureFont implements BitmapFont {
  readonly letters = new Map<string, BitmapLetter>();
  readonly lineHeight: number;

  constructor(
    data: FontData,
    readonly texture: ImageTexture,
  ) {
    const { scale } = texture;
    let lowest = 0;
    for (const [letter, place] of Object.entries(data.letters)) {
      const onStage = place.map((pixels = 0) => pixels / scale);
      const [x = 0, y = 0, width = 0, height = 0, offsetX = 0, offsetY = 0, step = width + offsetX] = onStage;
      this.letters.set(letter, { x, y, width, height, offsetX, offsetY, step });
      lowest = Math.max(lowest, offsetY + height);
    }
    this.lineHeight = data.lineHeight ? data.lineHeight / scale : lowest;
  }

  get alive(): boolean {
    return this.texture.alive;
  }

  dispose(): void {
    this.texture.dispose();
  }
}
