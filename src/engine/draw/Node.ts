import {
  AlphaMask,
  ExtensionType,
  ViewContainer,
  type Batch,
  type Batcher,
  type InstructionSet,
  type Renderer,
  type Texture,
} from 'pixi.js';
import type { Visual } from '../display/Visual';
import type { VisualBatcher } from './Batch';
import type { LetterSet } from './LetterSets';
import type { Mesh } from './Mesh';
import type { Paint } from './painters';
import type { Painted } from './TextPainter';
import type { Tone } from './tones';

/** The PixiJS side of a visual. It is itself what the batch takes: a rectangle that shows a picture, or triangles. */
export class Node extends ViewContainer {
  /** Empty where it only holds others. */
  override renderPipeId = '';
  override batched = true;
  /** Null where nothing is drawn. */
  texture: Texture | null = null;
  /** Triangles in place of the rectangle. */
  mesh: Mesh | null = null;
  tone: Tone | null = null;
  toneIndex = 0;
  /** What a label has on the text sheet, and which of its looks that shows. */
  painted: Painted | null = null;
  painting = -1;
  letters: LetterSet | null = null;
  /** The mask that was made for it alone; its first child. */
  window: Node | null = null;
  windowLook = '';
  /** Further runs of triangles: another picture, or light that is added. */
  private runs: Node[] | null = null;
  paint: Paint | null = null;
  /** What was last brought to it. */
  scrolledX = 0;
  scrolledY = 0;
  blurred = 0;
  /** Do its colours go through a filter of its own? */
  filtered = false;
  maskedBy: Node | null = null;
  private soft: AlphaMask | null = null;
  /** Does it look best on whole dots of the screen? */
  crisp = false;

  // What the batch asks for and keeps.
  readonly batcherName = 'default';
  readonly topology = 'triangle-list';
  packAsQuad = true;
  attributeSize = 4;
  indexSize = 6;
  readonly indexOffset = 0;
  readonly attributeOffset = 0;
  _textureId = 0;
  _attributeStart = 0;
  _indexStart = 0;
  _batcher: Batcher | null = null;
  _batch: Batch | null = null;
  /** The building of batches that it last took part in. */
  round = 0;

  constructor(readonly visual: Visual | null) {
    super({});
    this.allowChildren = true;
  }

  get transform() {
    return this.groupTransform;
  }
  get color() {
    return this.groupColorAlpha;
  }
  get indices() {
    return this.mesh!.indices;
  }

  /** Shows a picture in a rectangle of the visual's own pixels. */
  showBox(texture: Texture | null, x: number, y: number, width: number, height: number) {
    const { _bounds: box } = this;
    box.minX = x;
    box.minY = y;
    box.maxX = x + width;
    box.maxY = y + height;
    this.mesh = null;
    this.show(texture, 4, 6);
  }

  /** Shows triangles. */
  showMesh(texture: Texture, mesh: Mesh) {
    this.mesh = mesh;
    this._boundsDirty = true;
    this.show(mesh.filled ? texture : null, mesh.colours.length, mesh.indices.length);
  }

  setTone(tone: Tone | null) {
    this.tone = tone;
    this.toneIndex = tone?.index ?? 0;
    if (this.runs) for (const run of this.runs) run.toneIndex = this.toneIndex;
    if (this.isCachedAsTexture) this.updateCacheTexture();
    this._onUpdate();
  }

  /** Shows it only where another is drawn: as sharp as that one's shape, or as clear as its picture. */
  maskBy(other: Node, soft: boolean) {
    this.maskedBy = other;
    if (!soft) {
      this.mask = other;
      return;
    }
    this.setMask({ channel: 'alpha' });
    this.soft = new AlphaMask({ mask: other });
    this.addEffect(this.soft);
  }

  unmask() {
    if (this.soft) {
      this.removeEffect(this.soft);
      this.maskedBy!.includeInBuild = true;
      this.soft.reset();
      this.soft = null;
    } else if (this.maskedBy) {
      this.mask = null;
    }
    this.maskedBy = null;
  }

  runAt(i: number): Node {
    const runs = (this.runs ??= []);
    while (runs.length <= i) {
      const run = new Node(null);
      run.toneIndex = this.toneIndex;
      runs.push(run);
      this.addChild(run);
    }
    return runs[i]!;
  }

  dropRunsFrom(i: number) {
    while (this.runs && this.runs.length > i) this.runs.pop()!.destroy();
  }

  private show(texture: Texture | null, corners: number, indices: number) {
    const rebuild = !texture !== !this.texture || corners !== this.attributeSize || indices !== this.indexSize;
    this.texture = texture;
    if (!texture) this._bounds.clear();
    this.packAsQuad = !this.mesh;
    this.attributeSize = corners;
    this.indexSize = indices;
    this.renderPipeId = texture ? 'visual' : '';
    if (rebuild) this.rebuild();
    else if (texture) this.onViewUpdate();
  }

  /** Its place changed. What holds nothing goes straight into the batch, past PixiJS's lists of what to visit. */
  placed() {
    const { parent, parentRenderGroup: group, _batcher: batcher } = this;
    if (!batcher || !group || !parent || this.renderGroup || this.children.length) {
      this._onUpdate();
      return;
    }
    this._didContainerChangeTick++;
    if (parent.renderGroup) this.relativeGroupTransform.copyFrom(this.localTransform);
    else this.relativeGroupTransform.appendFrom(this.localTransform, parent.relativeGroupTransform);
    if (!group.structureDidChange) (batcher as VisualBatcher).update(this);
  }

  /** Asks for all batches anew, because what they hold no longer fits. */
  rebuild() {
    const group = this.renderGroup ?? this.parentRenderGroup;
    if (group) group.structureDidChange = true;
    this._didViewChangeTick++;
  }

  /** The place is written where it changes. */
  override updateLocalTransform() {}

  /** Asked for only by filters and by what is drawn apart. */
  protected override updateBounds() {
    if (!this.mesh || !this.texture) return;
    const { _bounds: box } = this;
    const { points } = this.mesh;
    box.clear();
    for (let i = 0; i < points.length; i += 2) {
      box.minX = Math.min(box.minX, points[i]!);
      box.maxX = Math.max(box.maxX, points[i]!);
      box.minY = Math.min(box.minY, points[i + 1]!);
      box.maxY = Math.max(box.maxY, points[i + 1]!);
    }
  }
}

/** Hands nodes to the batch. */
export class NodePipe {
  static extension = { type: [ExtensionType.WebGLPipes], name: 'visual' } as const;

  constructor(private readonly renderer: Renderer) {}

  addRenderable(node: Node, set: InstructionSet) {
    this.renderer.renderPipes.batch.addToBatch(node as any, set);
  }

  updateRenderable(node: Node) {
    (node._batcher as VisualBatcher | null)?.update(node);
  }

  /** Must the batches be built anew for it? */
  validateRenderable(node: Node): boolean {
    if (node.globalDisplayStatus < 7 || !node._batch?.textures || !node.texture) return false;
    return !node._batcher!.checkAndUpdateTexture(node as any, node.texture);
  }

  destroy() {}
}
