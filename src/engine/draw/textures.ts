import { ImageSource, Rectangle, Texture as PixiTexture } from 'pixi.js';
import type { ImageTexture } from '../display/ImageTexture';
import type { Texture } from '../display/Picture';

/** Did textures lose their picture since the last drawing? Then no batch may go on with it. */
export const released = { any: false };

/** Leaves a texture empty, so that what still shows it shows nothing. */
export function empty(texture: PixiTexture) {
  texture.source = PixiTexture.EMPTY.source;
  released.any = true;
}

/** A picture on the graphics card. */
class Whole {
  readonly texture: PixiTexture;
  readonly parts = new Set<PixiTexture>();

  constructor(from: ImageTexture) {
    const source = new ImageSource({ resource: from.$image!, autoGarbageCollect: true });
    this.texture = new PixiTexture({ source });
  }

  free() {
    const { source } = this.texture;
    for (const texture of [this.texture, ...this.parts]) empty(texture);
    source.destroy();
  }
}

class Part {
  readonly texture: PixiTexture;

  constructor(
    private readonly whole: Whole,
    from: ImageTexture,
  ) {
    const { x, y, width, height } = from.$area;
    this.texture = new PixiTexture({ source: whole.texture.source, frame: new Rectangle(x, y, width, height) });
    whole.parts.add(this.texture);
  }

  free() {
    this.whole.parts.delete(this.texture);
    empty(this.texture);
  }
}

/** What PixiJS shows for a texture; null when it was released or has no picture. */
export function pixiTexture(texture: Texture | null): PixiTexture | null {
  if (!texture?.alive) return null;
  const from = texture as ImageTexture;
  if (!from.$drawn) {
    if (!from.$image || !from.$whole.alive) return null;
    if (from.$whole !== from) pixiTexture(from.$whole);
    from.$drawn = from.$whole === from ? new Whole(from) : new Part(from.$whole.$drawn as Whole, from);
  }
  return (from.$drawn as Whole).texture;
}

/** A picture that is shown much smaller than it is needs smaller copies of itself, or its edges break up. */
export function shrink(texture: PixiTexture, dots: number) {
  const { source, frame } = texture;
  if (source.autoGenerateMipmaps || frame.width <= dots * 2.1) return;
  // Parts of a sheet would run into each other, and where a snapshot lies the next one is drawn.
  if (frame.width < source.pixelWidth || !(source instanceof ImageSource)) return;
  source.autoGenerateMipmaps = true;
  source.mipLevelCount = 1 + Math.floor(Math.log2(Math.max(source.pixelWidth, source.pixelHeight)));
  // The graphics card may have the picture already. This also chooses it there, or another one would get the copies.
  source.style.update();
  source.updateMipmaps();
}
