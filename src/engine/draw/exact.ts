/*
 * Maps a point of a visual to one dot of its source image, copies that dot to a shared canvas and
 * reads its alpha; without a picture or an image the whole box counts as covered.
 */
import type { ImageTexture } from '../display/ImageTexture';
import { Picture } from '../display/Picture';
import type { Visual } from '../display/Visual';

let context: CanvasRenderingContext2D | undefined;

/** Is the picture of a visual not clear at a point of its own box? */
export function covers(visual: Visual, x: number, y: number): boolean {
  const texture = visual instanceof Picture ? (visual.$texture as ImageTexture | null) : null;
  if (!texture?.$image) return true;
  context ??= document.createElement('canvas').getContext('2d', { willReadFrequently: true })!;
  const { x: left, y: top, width, height } = texture.$area;
  const column = Math.floor((x / visual.width) * width);
  const row = Math.floor((y / visual.height) * height);
  // Without this a clear dot would keep the alpha of the one read before.
  context.clearRect(0, 0, 1, 1);
  context.drawImage(texture.$image, left + column, top + row, 1, 1, 0, 0, 1, 1);
  return context.getImageData(0, 0, 1, 1).data[3]! > 0;
}
