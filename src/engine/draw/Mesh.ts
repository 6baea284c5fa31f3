/** Red, green, blue and alpha in the order of the graphics card. */
export function packColour(colour: number, alpha = 1): number {
  const swapped = ((colour & 0xff) << 16) | (colour & 0xff00) | ((colour >> 16) & 0xff);
  return (swapped | (Math.round(Math.min(1, Math.max(0, alpha)) * 255) << 24)) >>> 0;
}

const white = 0xffffffff;
/** Room for a picture that is cut in nine. */
const CORNERS = 16;
const INDICES = 54;

/** Where every mesh is filled the first time. It then keeps as much room as that took. */
const draft = {
  points: new Float32Array(CORNERS * 2),
  uvs: new Float32Array(CORNERS * 2),
  colours: new Uint32Array(CORNERS),
  indices: new Uint16Array(INDICES),
};

/** Triangles that show parts of one picture. Filled from the start each time: `start`, corners and triangles, `end`. */
export class Mesh {
  /** x and y of each corner, in pixels of the visual. */
  points = draft.points;
  /** Where each corner lies in the picture, from 0 to 1. */
  uvs = draft.uvs;
  /** Colour and alpha of each corner, see `packColour`. */
  colours = draft.colours;
  /** Three corners a triangle. */
  indices = draft.indices;
  /** Do other corners belong together than before? */
  joinedAnew = false;
  private isNew = true;
  private corners = 0;
  private cornersBefore = 0;
  private used = 0;
  private usedBefore = 0;

  /** Empties it. */
  start(): this {
    if (this.isNew) Object.assign(this, draft);
    this.cornersBefore = this.corners;
    this.usedBefore = Math.max(this.usedBefore, this.used);
    this.corners = 0;
    this.used = 0;
    return this;
  }

  /** Adds a corner; answers its number. */
  corner(x: number, y: number, u: number, v: number, colour = white): number {
    const i = this.corners++;
    if (i >= this.colours.length) this.growCorners();
    this.points[i * 2] = x;
    this.points[i * 2 + 1] = y;
    this.uvs[i * 2] = u;
    this.uvs[i * 2 + 1] = v;
    this.colours[i] = colour;
    return i;
  }

  /** Joins three corners. */
  triangle(a: number, b: number, c: number): void {
    if (this.used + 3 > this.indices.length) this.indices = grown(this.indices, new Uint16Array(Math.max(INDICES, this.used * 2)));
    this.join(a);
    this.join(b);
    this.join(c);
  }

  /** Joins the last four corners, which lie around a rectangle. */
  quad(): void {
    const a = this.corners - 4;
    this.triangle(a, a + 1, a + 2);
    this.triangle(a, a + 2, a + 3);
  }

  /** Adds an upright rectangle that shows the picture between two points of it. */
  box(x: number, y: number, width: number, height: number, u0 = 0, v0 = 0, u1 = 1, v1 = 1, colour = white): void {
    this.corner(x, y, u0, v0, colour);
    this.corner(x + width, y, u1, v0, colour);
    this.corner(x + width, y + height, u1, v1, colour);
    this.corner(x, y + height, u0, v1, colour);
    this.quad();
  }

  /** Closes it: what is left of the last filling is not drawn. */
  end(): void {
    if (this.isNew) this.keep();
    if (this.corners < this.cornersBefore) this.points.fill(0, this.corners * 2, this.cornersBefore * 2);
    for (let i = this.used; i < this.usedBefore; i++) {
      if (this.indices[i]! >= this.corners) continue;
      this.indices[i] = 0;
      this.joinedAnew = true;
    }
  }

  /** How many corners it has so far. */
  get count(): number {
    return this.corners;
  }

  /** Is there anything to draw? */
  get filled(): boolean {
    return this.used > 0;
  }

  private keep() {
    const { points, uvs, colours, indices, corners, used } = this;
    Object.assign(draft, { points, uvs, colours, indices });
    this.points = points.slice(0, corners * 2);
    this.uvs = uvs.slice(0, corners * 2);
    this.colours = colours.slice(0, corners);
    this.indices = indices.slice(0, used);
    this.joinedAnew = true;
    this.isNew = !used;
  }

  private join(corner: number) {
    if (this.indices[this.used] !== corner) {
      this.indices[this.used] = corner;
      this.joinedAnew = true;
    }
    this.used++;
  }

  private growCorners() {
    const room = Math.max(CORNERS, this.colours.length * 2);
    this.points = grown(this.points, new Float32Array(room * 2));
    this.uvs = grown(this.uvs, new Float32Array(room * 2));
    this.colours = grown(this.colours, new Uint32Array(room));
  }
}

function grown<T extends Float32Array | Uint32Array | Uint16Array>(from: T, to: T): T {
  to.set(from);
  return to;
}
