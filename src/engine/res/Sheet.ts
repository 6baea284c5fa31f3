import type { Area } from '../display/geometry';
import type { ImageTexture } from '../display/ImageTexture';

/** The file of a sheet: where each picture lies in the image, as x, y, width and height in its pixels. */
export interface SheetData {
  /** The image beside the file; left out, it has the same name and ends in ".png". */
  image?: string;
  frames: Record<string, readonly [x: number, y: number, width: number, height: number]>;
  /** What stretches of the pictures that are frames, in pixels of the stage. */
  slices?: Record<string, Area>;
}

/** Many pictures in one image. */
export class Sheet {
  private readonly frames = new Map<string, ImageTexture>();

  constructor(
    data: SheetData,
    readonly texture: ImageTexture,
  ) {
    for (const [name, [x, y, width, height]] of Object.entries(data.frames)) {
      const frame = texture.part({ x, y, width, height });
      frame.slice = data.slices?.[name] ?? null;
      this.frames.set(name, frame);
    }
  }

  /** One of its pictures, null when there is none of that name. */
  frame(name: string): ImageTexture | null {
    return this.frames.get(name) ?? null;
  }

  get alive(): boolean {
    return this.texture.alive;
  }

  /** How many objects on the stage show one of its pictures. */
  get shown(): number {
    let sum = this.texture.shown;
    for (const frame of this.frames.values()) sum += frame.shown;
    return sum;
  }

  dispose(): void {
    for (const frame of this.frames.values()) frame.dispose();
    this.texture.dispose();
  }
}
