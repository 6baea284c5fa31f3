import { BlurFilter, ColorMatrixFilter, Texture, type ColorMatrix, type RenderGroup } from 'pixi.js';
import { Clip } from '../anim/Clip';
import { Skeleton } from '../anim/Skeleton';
import { guard } from '../core/Clock';
import { changes, CLIP, CONTENT, LOOK, MOVED, ORDER } from '../display/changes';
import type { Area } from '../display/geometry';
import { Group } from '../display/Group';
import { Picture } from '../display/Picture';
import { Shape } from '../display/Shape';
import { Visual } from '../display/Visual';
import { tones } from './Batch';
import { Node } from './Node';
import { paintOf, texts } from './painters';
import { released } from './textures';
import { GREY, joined } from './tones';

const radians = Math.PI / 180;
/** PixiJS's sign that neither a node nor any above it is hidden. */
const SEEN = 7;
/** Nothing is seen of it. With a plain 0, PixiJS would leave a frozen group on the screen as it was. */
const UNSEEN = 1e-6;

/** Tells whether a mask looks as it did. */
function lookOf(mask: Visual): string {
  const { x, y, scaleX, scaleY, rotation, anchorX, anchorY, width, height } = mask;
  const shapes = mask instanceof Shape ? JSON.stringify(mask.$drawn) : '';
  return [x, y, scaleX, scaleY, rotation, anchorX, anchorY, width, height, shapes].join();
}

/** Keeps one PixiJS node for each visual that was ever seen on the stage, and brings it what changed. */
export class Mirror {
  readonly root: Node;
  /** Nodes that are shown only where another visual is drawn. */
  private readonly clipped = new Set<Node>();
  private changed = false;

  constructor(top: Visual) {
    this.root = this.make(top, null);
    // Snapshots can come before the first drawing: what they set apart must find its way back.
    this.root.isRenderGroup = true;
    changes.noted = true;
  }

  /** Brings all changes since the last time. False when nobody can see any. */
  update(): boolean {
    const { list } = changes;
    this.changed = released.any;
    for (let i = 0; i < list.length; i++) {
      const visual = list[i]!;
      const what = visual.$changed;
      visual.$changed = 0;
      const node = visual.$node as Node | null;
      // The nodes of what left the stage go when the group that held it brings its order.
      if (!visual.$stage) continue;
      // What changes in a hidden window needs no drawing.
      this.changed ||= !!(what & LOOK) || (node !== null && node.globalDisplayStatus === SEEN);
      if (node) this.bring(visual, node, what);
      else if (what & LOOK && visual.visible && visual.$parent?.$node) this.bring(visual.$parent, visual.$parent.$node, ORDER);
    }
    list.length = 0;
    if (released.any) {
      released.any = false;
      this.rebuild(this.root.renderGroup);
    }
    for (const node of this.clipped) this.clipBy(node, node.visual!.clip as Visual);
    return this.changed;
  }

  /** Makes the node of a visual and of all that it holds. */
  make(visual: Visual, parent: Node | null): Node {
    const node = new Node(visual);
    visual.$node = node;
    visual.$changed = 0;
    node.paint = paintOf(visual);
    this.shade(node, parent);
    this.place(visual, node);
    this.look(visual, node);
    this.paint(visual, node);
    if (visual.clip) this.clip(visual, node);
    if (visual instanceof Group) this.order(visual, node);
    return node;
  }

  /** Takes a node and all below it away. */
  free(node: Node) {
    node.removeFromParent();
    this.release(node);
    node.destroy({ children: true });
  }

  /** Paints all text and all bitmaps of groups again. */
  paintAnew(node = this.root) {
    node.painting = -1;
    if (node.painted || node.letters) this.paint(node.visual!, node);
    if (node.isCachedAsTexture) node.updateCacheTexture();
    for (const child of node.children) this.paintAnew(child as Node);
  }

  private rebuild(group: RenderGroup | null) {
    if (!group) return;
    group.structureDidChange = true;
    for (const inner of group.renderGroupChildren) this.rebuild(inner);
  }

  private bring(visual: Visual, node: Node, what: number) {
    if (what & MOVED) this.place(visual, node);
    if (what & LOOK) {
      this.look(visual, node);
      this.shade(node, node.parent as Node | null);
    }
    if (what & CONTENT) this.paint(visual, node);
    if (what & CLIP || (what & CONTENT && node.window)) this.clip(visual, node);
    if (what & ORDER && visual instanceof Group) this.order(visual, node);
    if (!(visual instanceof Skeleton || visual instanceof Clip)) this.thaw(node, what);
  }

  /** A frozen group is drawn again where something in it changed; animations in it stand still. */
  private thaw(node: Node, what: number) {
    if (node.isCachedAsTexture && what & (CONTENT | ORDER)) node.updateCacheTexture();
    if (node.parentRenderGroup?.isCachedAsTexture) node.parentRenderGroup.updateCacheTexture();
  }

  private paint(visual: Visual, node: Node) {
    if (node.paint) guard(node.paint, undefined, visual, node);
  }

  private place(visual: Visual, node: Node) {
    const { localTransform: m } = node;
    const { $parent: parent, rotation, anchorX, anchorY, scaleY } = visual;
    const scaleX = visual.mirrored ? -visual.scaleX : visual.scaleX;
    let x = visual.x + visual.offsetX;
    let y = visual.y + visual.offsetY;
    if (parent) {
      x -= parent.$scrollX;
      y -= parent.$scrollY;
    }
    if (rotation) {
      const cos = Math.cos(rotation * radians);
      const sin = Math.sin(rotation * radians);
      m.a = cos * scaleX;
      m.b = sin * scaleX;
      m.c = -sin * scaleY;
      m.d = cos * scaleY;
    } else {
      m.a = scaleX;
      m.b = 0;
      m.c = 0;
      m.d = scaleY;
    }
    m.tx = x - anchorX * m.a - anchorY * m.c;
    m.ty = y - anchorX * m.b - anchorY * m.d;
    node.placed();
    if (visual instanceof Group && (node.scrolledX !== visual.$scrollX || node.scrolledY !== visual.$scrollY)) {
      node.scrolledX = visual.$scrollX;
      node.scrolledY = visual.$scrollY;
      for (const child of visual.$children) if (child.$node) this.place(child, child.$node);
    }
  }

  private look(visual: Visual, node: Node) {
    node.visible = visual.visible;
    node.alpha = (visual instanceof Picture ? visual.alpha * visual.$clear : visual.alpha) || UNSEEN;
    if (visual.frozen !== node.isCachedAsTexture) {
      node.cacheAsTexture(visual.frozen ? { resolution: texts().density, antialias: false } : false);
    }
    if (visual.blur !== node.blurred) {
      node.blurred = visual.blur;
      this.filter(node);
    }
  }

  /** Gives it the colours that its surrounding and its own matrices make, and hands them on. */
  private shade(node: Node, parent: Node | null) {
    const visual = node.visual!;
    const around = parent?.tone ?? null;
    if (node.tone === around && !visual.greyed && !visual.matrices && !node.filtered) return;
    const tone = tones.take(around, visual.greyed, visual.matrices);
    tones.give(node.tone);
    const filtered = tone === undefined;
    if (filtered && around) around.uses++;
    const next = filtered ? around : tone;
    if (filtered || node.filtered) {
      node.filtered = filtered;
      this.filter(node);
    }
    if (next === node.tone) return;
    node.setTone(next);
    for (const child of node.children as Node[]) if (child.visual) this.shade(child, node);
  }

  /** What the batch cannot do: blur, and colours when there are more kinds at once than its table holds. */
  private filter(node: Node) {
    const filters = [];
    if (node.filtered) {
      const { greyed, matrices } = node.visual!;
      const matrix = [...(matrices ?? []), ...(greyed ? [GREY] : [])].reduce(joined);
      const filter = new ColorMatrixFilter();
      filter.matrix = matrix.map((value, i) => (i % 5 === 4 ? value / 255 : value)) as ColorMatrix;
      filters.push(filter);
    }
    if (node.blurred > 0) filters.push(new BlurFilter({ strength: node.blurred }));
    node.filters = filters;
  }

  /** Brings the nodes of the children in the order in which they are drawn. */
  private order(group: Group, node: Node) {
    const { children } = node;
    let at = node.window ? 1 : 0;
    for (const child of group.$drawn) {
      let own = child.$node as Node | null;
      if (!own) {
        if (!child.visible) continue;
        own = this.make(child, node);
      }
      while (at < children.length && (children[at] as Node).visual!.$parent !== group) this.part(children[at] as Node);
      if (children[at] !== own) {
        const moved = own.parent !== node;
        node.addChildAt(own, at);
        if (moved) {
          this.place(child, own);
          this.shade(own, node);
        }
      }
      at++;
    }
    while (children.length > at) this.part(children[children.length - 1] as Node);
  }

  /** A node that its group no longer holds: it waits for its new parent, or goes. */
  private part(node: Node) {
    const visual = node.visual;
    if (visual?.$stage && visual.$parent?.$node) node.removeFromParent();
    else this.free(node);
  }

  private release(node: Node) {
    const { visual } = node;
    for (const child of [...node.children] as Node[]) {
      if (child.visual && child.visual.$parent !== visual) this.part(child);
      else this.release(child);
    }
    this.clipped.delete(node);
    node.unmask();
    texts().release(node);
    tones.give(node.tone);
    if (visual?.$node === node) visual.$node = null;
  }

  private clip(visual: Visual, node: Node) {
    const { clip } = visual;
    if (clip instanceof Visual) {
      // Its mask may not have come yet.
      this.clipped.add(node);
      return;
    }
    this.clipped.delete(node);
    if (!clip) {
      this.uncover(node);
      return;
    }
    if (!node.window || node.window.visual) this.cover(node, new Node(null), false);
    const area: Area = clip === 'box' ? { x: 0, y: 0, width: visual.width, height: visual.height } : clip;
    node.window!.showBox(Texture.WHITE, area.x, area.y, area.width, area.height);
  }

  private clipBy(node: Node, mask: Visual) {
    const soft = !(mask instanceof Shape || mask instanceof Group);
    if (mask.$stage) {
      if (node.maskedBy === mask.$node) return;
      this.uncover(node);
      if (mask.$node) node.maskBy(mask.$node, soft);
      return;
    }
    // Nobody tells what changes on a mask that is not on the stage.
    const look = lookOf(mask);
    if (node.windowLook === look && node.window?.visual === mask) return;
    const window = this.make(mask, null);
    mask.$node = null;
    this.cover(node, window, soft);
    node.windowLook = look;
    this.changed = true;
  }

  /** Gives it a mask that lies in its own pixels. */
  private cover(node: Node, window: Node, soft: boolean) {
    this.uncover(node);
    node.window = window;
    node.addChildAt(window, 0);
    node.maskBy(window, soft);
  }

  private uncover(node: Node) {
    node.unmask();
    const { window } = node;
    node.window = null;
    if (window) this.free(window);
  }
}
