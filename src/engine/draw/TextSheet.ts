import { ExtensionType, Rectangle, Texture, TextureSource } from 'pixi.js';

const PAGE = 1024;
/** Clear dots around each painted piece, so that neighbours do not shine through. */
export const GAP = 1;

/** A place on a page that holds one painted text or letter. */
export interface Slot {
  readonly texture: Texture;
  readonly page: Page;
  readonly shelf: Shelf;
  readonly x: number;
  readonly width: number;
}

interface Shelf {
  readonly y: number;
  readonly height: number;
  /** Free stretches from left to right: start, end, start, end. */
  free: number[];
}

/** A part of a page, from the first to behind the last dot. */
interface Part {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

class PageSource extends TextureSource<HTMLCanvasElement> {
  /** What was painted since it was last sent to the graphics card. */
  readonly painted: Part = { left: Infinity, top: Infinity, right: 0, bottom: 0 };
}

/** One canvas with many texts on it, and its texture. */
class Page {
  readonly source: PageSource;
  /** The whole page, for letters that are drawn together. */
  readonly texture: Texture;
  readonly context: CanvasRenderingContext2D;
  readonly shelves: Shelf[] = [];
  used = 0;

  constructor(
    readonly width: number,
    readonly height: number,
  ) {
    const canvas = document.createElement('canvas');
    canvas.width = width;
    canvas.height = height;
    this.context = canvas.getContext('2d')!;
    this.source = new PageSource({ width, height, resource: canvas });
    this.source.uploadMethodId = 'painted';
    this.texture = new Texture({ source: this.source });
  }

  take(width: number, height: number): Slot | null {
    let below = 0;
    for (const shelf of this.shelves) {
      below = shelf.y + shelf.height;
      if (shelf.height < height || shelf.height > height * 1.5 + 8) continue;
      const slot = this.takeFrom(shelf, width);
      if (slot) return slot;
    }
    if (below + height > this.height) return null;
    const shelf = { y: below, height, free: [0, this.width] };
    this.shelves.push(shelf);
    return this.takeFrom(shelf, width);
  }

  private takeFrom(shelf: Shelf, width: number): Slot | null {
    const { free } = shelf;
    for (let i = 0; i < free.length; i += 2) {
      const x = free[i]!;
      if (free[i + 1]! - x < width) continue;
      free[i] = x + width;
      if (free[i] === free[i + 1]) free.splice(i, 2);
      this.used++;
      const frame = new Rectangle(x, shelf.y, width, shelf.height);
      return { texture: new Texture({ source: this.source, frame }), page: this, shelf, x, width };
    }
    return null;
  }

  give({ shelf, x, width, texture }: Slot) {
    texture.destroy();
    const { free } = shelf;
    let i = 0;
    while (i < free.length && free[i]! < x) i += 2;
    free.splice(i, 0, x, x + width);
    if (free[i + 2] === free[i + 1]) free.splice(i + 1, 2);
    if (i && free[i - 1] === free[i]) free.splice(i - 1, 2);
    if (--this.used === 0) this.shelves.length = 0;
  }
}

/** Where texts and letters are painted: many on one page, so that they are drawn together. */
export class TextSheet {
  readonly pages: Page[] = [];

  /** Clears a place of that size for something to be painted, the old one where it still fits. */
  place(width: number, height: number, old: Slot | null): Slot {
    width += GAP * 2;
    height += GAP * 2;
    let slot = old;
    if (slot && (slot.width < width || slot.shelf.height < height || slot.width > width * 2 + 64)) {
      this.give(slot);
      slot = null;
    }
    slot ??= this.take(roundUp(width, 16), roundUp(height, 8));
    const { frame } = slot.texture;
    frame.x = slot.x + GAP;
    frame.y = slot.shelf.y + GAP;
    frame.width = width - GAP * 2;
    frame.height = height - GAP * 2;
    slot.texture.updateUvs();
    const { x, page } = slot;
    const { y } = slot.shelf;
    page.context.setTransform(1, 0, 0, 1, 0, 0);
    page.context.clearRect(x, y, width, height);
    const { painted } = page.source;
    painted.left = Math.min(painted.left, x);
    painted.top = Math.min(painted.top, y);
    painted.right = Math.max(painted.right, x + width);
    painted.bottom = Math.max(painted.bottom, y + height);
    return slot;
  }

  give(slot: Slot) {
    const { page } = slot;
    page.give(slot);
    if (page.used) return;
    // One empty page is kept for the next text.
    const spare = this.pages.some((other) => other !== page && !other.used);
    if (!spare && page.width === PAGE && page.height === PAGE) return;
    this.pages.splice(this.pages.indexOf(page), 1);
    page.texture.destroy(true);
  }

  /** Sends what was painted since the last time to the graphics card. */
  send() {
    for (const { source } of this.pages) if (source.painted.right) source.update();
  }

  private take(width: number, height: number): Slot {
    for (const page of this.pages) {
      const slot = page.take(width, height);
      if (slot) return slot;
    }
    const large = width > PAGE || height > PAGE / 2;
    const page = large ? new Page(width, height) : new Page(PAGE, PAGE);
    this.pages.push(page);
    return page.take(width, height)!;
  }
}

const roundUp = (value: number, step: number) => Math.ceil(value / step) * step;

/** Tells PixiJS how pages reach the graphics card: only what was painted anew. */
export const paintedUploader = {
  extension: { type: ExtensionType.TextureUploaderWebGL, name: 'painted' },
  id: 'painted',
  upload({ resource, pixelWidth, painted }: PageSource, to: any, gl: WebGL2RenderingContext) {
    const { target, internalFormat, format, type } = to;
    if (to.width !== pixelWidth) {
      gl.texImage2D(target, 0, internalFormat, format, type, resource);
      to.width = pixelWidth;
    } else if (painted.right) {
      const { left, top, right, bottom } = painted;
      gl.pixelStorei(gl.UNPACK_SKIP_PIXELS, left);
      gl.pixelStorei(gl.UNPACK_SKIP_ROWS, top);
      gl.texSubImage2D(target, 0, left, top, right - left, bottom - top, format, type, resource);
      gl.pixelStorei(gl.UNPACK_SKIP_PIXELS, 0);
      gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
    }
    Object.assign(painted, { left: Infinity, top: Infinity, right: 0, bottom: 0 });
  },
};
