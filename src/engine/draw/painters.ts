/*
 * Chooses by class how a visual is painted and brings its picture or geometry to a `Node`. Plain
 * pictures become a box; sliced pictures, shapes and clips fill the one mesh that the node keeps
 * from paint to paint. Skeletons and bitmap labels go through the shared `runs`, which splits
 * their quads into one mesh for each stretch of equal texture and glow. That sharing works only
 * while one paint calls `end` before the next calls `start`.
 */
import { Texture as PixiTexture } from 'pixi.js';
import { Clip } from '../anim/Clip';
import { Skeleton } from '../anim/Skeleton';
import { Picture } from '../display/Picture';
import { Shape } from '../display/Shape';
import type { Visual } from '../display/Visual';
import { BitmapLabel } from '../text/BitmapLabel';
import { Label } from '../text/Label';
import { Mesh, packColour } from './Mesh';
import type { Node } from './Node';
import { fillNine, fillShapes } from './shapes';
import { TextPainter } from './TextPainter';
import { pixiTexture, shrink } from './textures';

/** Brings the picture, text or shape of a visual to its node. */
export type Paint = (visual: any, node: Node) => void;

/**
 * The first class that fits wins, so a subclass of one listed here must stand before it to be
 * painted in its own way.
 */
const paints: readonly (readonly [abstract new (...args: any[]) => Visual, Paint])[] = [
  [Picture, paintPicture],
  [Label, (label: Label, node) => texts().show(label, node)],
  [Shape, paintShape],
  [BitmapLabel, paintBitmapLabel],
  [Skeleton, paintSkeleton],
  [Clip, paintClip],
];

/** How a visual is painted; null for what only holds others. */
export function paintOf(visual: Visual): Paint | null {
  return paints.find(([kind]) => visual instanceof kind)?.[1] ?? null;
}

let painter: TextPainter | undefined;

/** Paints all text. */
export const texts = () => (painter ??= new TextPainter());

/** What stands in the place of a picture that is on its way; to be seen on light grounds and on dark ones. */
const FAINT = { kind: 'rect', corner: 12, colour: 0xc7a56b, alpha: 0.3 } as const;

function paintPicture(picture: Picture, node: Node) {
  const texture = pixiTexture(picture.$texture);
  const { width, height, slice } = picture;
  if (picture.placeholder && picture.isComing) {
    const mesh = (node.mesh ??= new Mesh());
    fillShapes(mesh, [{ ...FAINT, area: { x: 0, y: 0, width, height } }]);
    node.showMesh(PixiTexture.WHITE, mesh);
    return;
  }
  if (!texture || !slice) {
    // `density` turns units of the stage into dots of the screen: 100 units at density 2 are 200
    // dots, against which `shrink` measures the picture.
    if (texture) shrink(texture, width * texts().density);
    node.showBox(texture, 0, 0, width, height);
    return;
  }
  const mesh = (node.mesh ??= new Mesh());
  fillNine(mesh, slice, picture.$texture!, width, height);
  node.showMesh(texture, mesh);
}

function paintShape(shape: Shape, node: Node) {
  const mesh = (node.mesh ??= new Mesh());
  fillShapes(mesh, shape.$drawn);
  node.showMesh(PixiTexture.WHITE, mesh);
}

function paintClip(clip: Clip, node: Node) {
  const texture = pixiTexture(clip.image);
  const part = clip.$part;
  const box = clip.$box;
  if (!texture || !part || !box) {
    // Something must be told to the node even without a part, or it would keep the picture of its
    // last paint.
    node.showBox(null, 0, 0, 0, 0);
    return;
  }
  const mesh = (node.mesh ??= new Mesh());
  const { width, height } = texture.frame;
  const [u0, v0, u1, v1] = [part.x / width, part.y / height, (part.x + part.width) / width, (part.y + part.height) / height];
  mesh.start().box(box.x, box.y, box.width, box.height, u0, v0, u1, v1);
  mesh.end();
  node.showMesh(texture, mesh);
}

function paintSkeleton(skeleton: Skeleton, node: Node) {
  runs.start(node);
  for (const slot of skeleton.$slots) {
    const { piece, alpha, a, b, c, d, x, y } = slot;
    // Slots without a piece, fully clear ones and those without a texture are left out before
    // `meshFor`, so they do not split a run.
    const texture = piece && alpha > 0 ? pixiTexture(piece.page) : null;
    if (!piece || !texture) continue;
    const mesh = runs.meshFor(texture, slot.glow);
    const { left, top, right, bottom } = piece;
    const colour = packColour(slot.tint, alpha);
    // From `x`, `y` the step `a`, `b` leads along the top edge and `c`, `d` down the side. The
    // corners go round the piece in this order, and `quad` then fills them.
    mesh.corner(x, y, left, top, colour);
    mesh.corner(x + a, y + b, right, top, colour);
    mesh.corner(x + a + c, y + b + d, right, bottom, colour);
    mesh.corner(x + c, y + d, left, bottom, colour);
    mesh.quad();
  }
  runs.end();
}

function paintBitmapLabel(label: BitmapLabel, node: Node) {
  label.$layOut();
  runs.start(node);
  const { $letters: letters, $places: places, font } = label;
  if (typeof font === 'string') addPictures(label);
  else {
    const set = texts().letterSets.shown(font, node);
    for (let i = 0; i < letters.length; i++) {
      const painted = texts().letterSets.letter(set, letters[i]!);
      if (!painted) continue;
      const { uvs } = painted.slot.texture;
      const [x, y] = [places[i * 2]! + painted.x, places[i * 2 + 1]! + painted.y];
      // Painted letters can lie on different pages, so the mesh is asked for again with each
      // letter.
      const mesh = runs.meshFor(painted.slot.page.texture);
      mesh.box(x, y, painted.width, painted.height, uvs.x0, uvs.y0, uvs.x2, uvs.y2);
    }
  }
  runs.end();
}

function addPictures({ $font: font, $letters: letters, $places: places }: BitmapLabel) {
  const texture = font && pixiTexture(font.texture);
  if (!texture) return;
  const { width, height } = font.texture;
  const mesh = runs.meshFor(texture);
  for (let i = 0; i < letters.length; i++) {
    const letter = font.letters.get(letters[i]!);
    if (!letter) continue;
    const { x, y } = letter;
    const [right, bottom] = [x + letter.width, y + letter.height];
    const [left, top] = [places[i * 2]! + letter.offsetX, places[i * 2 + 1]! + letter.offsetY];
    // Places in the picture go from 0 to 1: a letter at x 32, 16 wide, in a texture 128 wide
    // reaches from 0.25 to 0.375.
    mesh.box(left, top, letter.width, letter.height, x / width, y / height, right / width, bottom / height);
  }
}

/** Neighbours that show the same picture in the same way share a node; each further run gets one of its own. */
class Runs {
  private current: Node | null = null;
  private texture: PixiTexture | null = null;
  private glow = false;
  private next = 0;
  private node!: Node;

  start(node: Node) {
    this.node = node;
    this.next = 0;
    // The node before may have failed on the way.
    this.current = null;
  }

  /**
   * Returns a mesh that is open for more corners. Callers must ask again whenever texture or glow
   * may have changed, since a change ends the mesh they had.
   */
  meshFor(texture: PixiTexture, glow = false): Mesh {
    if (this.current && this.texture === texture && this.glow === glow) return this.current.mesh!;
    this.finish();
    this.texture = texture;
    this.glow = glow;
    // The first run takes the node itself, later ones count from `runAt(0)`: textures A, A, B, A
    // use the node, `runAt(0)` and `runAt(1)`, and `end` then drops from 2 on.
    this.current = this.next === 0 ? this.node : this.node.runAt(this.next - 1);
    this.next++;
    this.current.blendMode = glow ? 'add' : 'normal';
    return (this.current.mesh ??= new Mesh()).start();
  }

  end() {
    this.finish();
    // Without any run nothing has replaced what the node showed at the last paint.
    if (this.next === 0) this.node.showBox(null, 0, 0, 0, 0);
    this.node.dropRunsFrom(Math.max(0, this.next - 1));
  }

  private finish() {
    if (!this.current) return;
    this.current.mesh!.end();
    this.current.showMesh(this.texture!, this.current.mesh!);
    this.current = null;
  }
}

const runs = new Runs();
