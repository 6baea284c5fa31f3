/*
 * Draws a visual, on or off the stage, into a texture borrowed from the pool and hands it to a
 * snapshot as its picture. The nodes are brought up to date and painted texts are sent before the
 * render, and what the render changes on the node is put back afterwards.
 */
import { Matrix, Rectangle, Texture, TexturePool, type WebGLRenderer } from 'pixi.js';
import { frames } from '../core/FrameClock';
import type { Area } from '../display/geometry';
import { Group } from '../display/Group';
import type { Snapshot } from '../display/Snapshot';
import type { Visual } from '../display/Visual';
import type { Mirror } from './Mirror';
import type { Node } from './Node';
import { texts } from './painters';
import { empty } from './textures';

/** A picture that was drawn, on a texture of the pool. */
class Shot {
  readonly texture: Texture;

  constructor(private readonly pooled: Texture) {
    const { width, height } = pooled.frame;
    this.texture = new Texture({ source: pooled.source, frame: new Rectangle(0, 0, width, height) });
  }

  /**
   * The frame of its own is emptied first; only then does the borrowed texture go back, free for
   * the next taker.
   */
  free() {
    empty(this.texture);
    TexturePool.returnTexture(this.pooled);
  }
}

/** Draws visuals into textures. */
export class Camera {
  constructor(
    private readonly renderer: WebGLRenderer,
    private readonly mirror: Mirror,
  ) {}

  shoot(into: Snapshot, visual: Visual, area: Area, scale: number) {
    frames.settle();
    if (!visual.stage && visual instanceof Group) visual.settle();
    this.mirror.update();
    const own = visual.$node as Node | null;
    const node = own ?? this.mirror.make(visual, null);
    texts().sheet.send();

    const target = TexturePool.getOptimalTexture({
      width: Math.ceil(area.width * scale),
      height: Math.ceil(area.height * scale),
      resolution: texts().density,
    });
    const { parent, isRenderGroup, visible } = node;
    node.visible = true;
    // Moves the corner of the area to 0, 0: at scale 0.5 and area.x 100, a point at x 100 lands at
    // 100 * 0.5 - 50 = 0.
    const transform = new Matrix(scale, 0, 0, scale, -area.x * scale, -area.y * scale);
    this.renderer.render({ container: node, target, transform, clear: true, clearColor: [0, 0, 0, 0] });
    node.visible = visible;
    // The root stays what it is; all others go back into the batches of their parents.
    if (parent) node.isRenderGroup = isRenderGroup;
    if (!own) this.mirror.free(node);
    into.$drawn = new Shot(target);
  }
}
