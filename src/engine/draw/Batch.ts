/*
 * Packs rectangles and triangle meshes into one PixiJS vertex buffer and draws them with a shader
 * that can recolour each corner through a table of tones. The pipe gives every instruction set its
 * own batcher, and all batchers share one shader, one tone table and one uniform group. Building a
 * batch stamps each element with the batcher's round. Between buildings, `update` rewrites a
 * single element in place as long as that stamp still matches. Tones go to the graphics card while
 * drawing, once their version has moved on.
 */
import {
  Batcher,
  BatcherPipe,
  BatchGeometry,
  ExtensionType,
  getBatchSamplersUniformGroup,
  GlProgram,
  Shader,
  UniformGroup,
  type Batch,
  type BatchableElement,
  type InstructionSet,
  type WebGLRenderer,
} from 'pixi.js';
import type { Node } from './Node';
import { ToneTable, TONES } from './tones';

export const tones = new ToneTable();

/**
 * Each tone takes five vec4: four rows of a matrix and one offset. Tone 2 therefore lies at 10 to
 * 14. Being static, the group is sent again only after `update()` was called on it.
 */
const toneValues = new UniformGroup(
  { uTones: { value: tones.values, type: 'vec4<f32>', size: TONES * 5 } },
  { isStatic: true },
);
let sentVersion = 0;

/** In numbers: more than a picture of a few parts takes, and what most windows take. */
const PICTURE = 1024;
const WINDOW = 32768;

/**
 * Snapping works in dots: at a width of 800, a clip position of 0.001 becomes 400.4, is rounded to
 * 400 and goes back to 0.
 */
const vertex = `#version 300 es
in vec2 aPosition;
in vec2 aUV;
in vec4 aColor;
in vec2 aTextureIdAndRound;
uniform mat3 uProjectionMatrix;
uniform mat3 uWorldTransformMatrix;
uniform vec4 uWorldColorAlpha;
uniform vec2 uResolution;
out vec4 vColor;
out vec2 vUV;
flat out float vTexture;
flat out float vTone;

void main(void) {
  vec2 at = (uProjectionMatrix * uWorldTransformMatrix * vec3(aPosition, 1.0)).xy;
  // The lowest bit asks for whole dots, the others name the tone.
  if (mod(aTextureIdAndRound.x, 2.0) > 0.5) {
    at = floor((at * 0.5 + 0.5) * uResolution + 0.5) / uResolution * 2.0 - 1.0;
  }
  gl_Position = vec4(at, 0.0, 1.0);
  vColor = vec4(aColor.rgb * aColor.a, aColor.a) * uWorldColorAlpha;
  vUV = aUV;
  vTexture = aTextureIdAndRound.y;
  vTone = floor(aTextureIdAndRound.x * 0.5);
}`;

/**
 * Samplers cannot be picked by a varying index in GLSL ES 3.00, so the choice is written out as a
 * chain. Three textures give tests against 0.5 and 1.5, and the last branch has none, so `dot4` is
 * always set.
 */
const fragmentFor = (textures: number) => `#version 300 es
in vec4 vColor;
in vec2 vUV;
flat in float vTexture;
flat in float vTone;
uniform sampler2D uTextures[${textures}];
uniform vec4 uTones[${TONES * 5}];
out vec4 finalColor;

void main(void) {
  vec4 dot4;
  ${Array.from({ length: textures }, (_, i) => {
    const test = i < textures - 1 ? `if (vTexture < ${i}.5) ` : '';
    return `${test}dot4 = texture(uTextures[${i}], vUV);`;
  }).join('\n  else ')}
  if (vTone < 0.5) {
    finalColor = dot4 * vColor;
    return;
  }
  // Matrices mix plain colours; pictures and vColor have theirs multiplied by alpha.
  vec4 plain = vec4(dot4.a > 0.0 ? dot4.rgb / dot4.a : vec3(0.0), dot4.a);
  if (vColor.a > 0.0) plain.rgb *= vColor.rgb / vColor.a;
  int i = int(vTone + 0.5) * 5;
  vec4 mixed = vec4(dot(uTones[i], plain), dot(uTones[i + 1], plain), dot(uTones[i + 2], plain), dot(uTones[i + 3], plain));
  mixed = clamp(mixed + uTones[i + 4], 0.0, 1.0);
  finalColor = vec4(mixed.rgb * mixed.a, mixed.a) * vColor.a;
}`;

let shader: Shader | undefined;

/**
 * The first call fixes the number of textures; later calls get that same shader whatever they
 * pass.
 */
function shaderFor(textures: number) {
  return (shader ??= new Shader({
    glProgram: GlProgram.from({ name: 'visuals', vertex, fragment: fragmentFor(textures) }),
    resources: { batchSamplers: getBatchSamplersUniformGroup(textures), toneValues },
  }));
}

/** Writes rectangles and triangles into the one buffer that is drawn at once, each corner with the number of its tone. */
export class VisualBatcher extends Batcher {
  readonly name = 'default';
  readonly geometry = new BatchGeometry();
  readonly shader: Shader;
  /**
   * Numbers per corner: x, y, u, v, the packed colour, and one that holds texture, tone and
   * crispness. Both pack methods must write exactly this many.
   */
  protected readonly vertexSize = 6;
  /**
   * Goes up with each building and on `destroy`, so elements stamped earlier no longer match.
   */
  private round = 0;

  constructor(textures: number) {
    super({ maxTextures: textures });
    this.shader = shaderFor(textures);
  }

  override begin() {
    super.begin();
    this.round++;
  }

  /** A window gets its whole room at once: what grows is sent anew from the start. */
  override break(set: InstructionSet) {
    if (this.attributeSize > PICTURE) this.ensureAttributeBuffer(WINDOW);
    super.break(set);
  }

  override add(element: BatchableElement) {
    super.add(element);
    (element as any).round = this.round;
  }

  /** PixiJS hands over its own rectangles too: groups that are one bitmap. They have no tone. */
  override packQuadAttributes(quad: any, floats: Float32Array, ints: Uint32Array, i: number, texture: number) {
    const { a, b, c, d, tx, ty } = quad.transform;
    const { minX, minY, maxX, maxY } = quad.bounds;
    const { uvs } = quad.texture;
    const colour = quad.color;
    // Whole dots are asked for only when the picture is neither turned, mirrored nor scaled.
    const crisp = quad.crisp && b === 0 && c === 0 && a === 1 && d === 1 ? 1 : 0;
    // Texture 3 with tone 2 and crisp gives 3 << 16 | 5: the shader reads 5 as x, splits it into
    // tone 2 and the lowest bit, and reads 3 as y. A missing `toneIndex` becomes 0 through the
    // shift.
    const last = (texture << 16) | (((quad.toneIndex as number) << 1) | crisp);
    floats[i] = a * minX + c * minY + tx;
    floats[i + 1] = b * minX + d * minY + ty;
    floats[i + 2] = uvs.x0;
    floats[i + 3] = uvs.y0;
    ints[i + 4] = colour;
    ints[i + 5] = last;
    floats[i + 6] = a * maxX + c * minY + tx;
    floats[i + 7] = b * maxX + d * minY + ty;
    floats[i + 8] = uvs.x1;
    floats[i + 9] = uvs.y1;
    ints[i + 10] = colour;
    ints[i + 11] = last;
    floats[i + 12] = a * maxX + c * maxY + tx;
    floats[i + 13] = b * maxX + d * maxY + ty;
    floats[i + 14] = uvs.x2;
    floats[i + 15] = uvs.y2;
    ints[i + 16] = colour;
    ints[i + 17] = last;
    floats[i + 18] = a * minX + c * maxY + tx;
    floats[i + 19] = b * minX + d * maxY + ty;
    floats[i + 20] = uvs.x3;
    floats[i + 21] = uvs.y3;
    ints[i + 22] = colour;
    ints[i + 23] = last;
  }

  override packAttributes(element: any, floats: Float32Array, ints: Uint32Array, i: number, texture: number) {
    const node = element as Node;
    const { points, uvs, colours } = node.mesh!;
    const { a, b, c, d, tx, ty } = node.transform;
    const { x0, y0, x1, y1, x3, y3 } = node.texture!.uvs;
    const alpha = node.groupAlpha;
    const crisp = node.crisp && b === 0 && c === 0 && a === 1 && d === 1 ? 1 : 0;
    const last = (texture << 16) | (node.toneIndex << 1) | crisp;
    for (let k = 0, n = colours.length; k < n; k++) {
      const x = points[k * 2]!;
      const y = points[k * 2 + 1]!;
      const u = uvs[k * 2]!;
      const v = uvs[k * 2 + 1]!;
      const colour = colours[k]!;
      floats[i++] = a * x + c * y + tx;
      floats[i++] = b * x + d * y + ty;
      // u runs from the picture's corner 0 to its corner 1, v from corner 0 to corner 3, so a
      // picture that lies turned in its sheet still comes out right.
      floats[i++] = x0 + (x1 - x0) * u + (x3 - x0) * v;
      floats[i++] = y0 + (y1 - y0) * u + (y3 - y0) * v;
      // Only the top byte is scaled: 0x800000ff at an alpha of 0.5 goes from 128 to 64 and becomes
      // 0x400000ff. `>>>` keeps that byte from turning negative.
      ints[i++] = alpha === 1 ? colour : (colour & 0xffffff) | (((colour >>> 24) * alpha) << 24);
      ints[i++] = last;
    }
  }

  override packIndex(element: any, into: Uint16Array | Uint32Array, i: number, corner: number) {
    super.packIndex(element, into, i, corner);
    // The buffer now holds the current joins, so `update` can leave the indices alone until the
    // mesh changes them.
    (element as Node).mesh!.joinedAnew = false;
  }

  /** Visuals that it held may know it until they are drawn elsewhere: they write no more. */
  override destroy() {
    super.destroy();
    this.round++;
  }

  /** Writes one visual again, unless its place in the buffer now belongs to another. */
  update(node: Node) {
    if (!node.texture || node.round !== this.round) return;
    if (node.mesh?.joinedAnew) {
      // `_attributeStart` counts numbers, while indices count corners: a start of 24 is corner 4.
      this.packIndex(node as any, this.indexBuffer, node._indexStart, node._attributeStart / this.vertexSize);
      this.geometry.indexBuffer.update();
    }
    // This rewrites only the corners, which is why changed indices are handled before.
    this.updateElement(node as any);
  }
}

/** Takes the place of PixiJS's batching, whose batcher cannot be chosen otherwise. */
export class VisualBatcherPipe extends BatcherPipe {
  static override extension = { type: [ExtensionType.WebGLPipes], name: 'batch' } as any;

  override buildStart(set: InstructionSet) {
    const batchers = (this as any)._batchersByInstructionSet;
    // Must come before `super.buildStart`, which would otherwise put PixiJS's own default batcher
    // there.
    batchers[set.uid] ??= { default: new VisualBatcher(this.renderer.limits.maxBatchableTextures) };
    super.buildStart(set);
  }

  override execute(batch: Batch) {
    // Checked at each batch, before the upload below, so that a tone changed since the last
    // drawing is marked in time.
    if (sentVersion !== tones.version) {
      sentVersion = tones.version;
      toneValues.update();
    }
    const adaptor = (this as any)._adaptor;
    if (batch.action === 'startBatch') {
      adaptor.start(this, batch.batcher.geometry, batch.batcher.shader);
      (this.renderer as WebGLRenderer).shader.updateUniformGroup(toneValues);
    }
    adaptor.execute(this, batch);
  }
}
