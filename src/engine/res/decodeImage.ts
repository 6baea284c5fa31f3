import { ImageTexture } from '../display/ImageTexture';
import { imageScale, imageSize } from './imageSize';

/** Makes a texture of the bytes of an image file. Without a screen it has only a size. */
export async function decodeImage(bytes: Uint8Array): Promise<ImageTexture> {
  const size = imageSize(bytes);
  const scale = imageScale(bytes);
  if (typeof createImageBitmap === 'undefined') {
    if (!size) throw new Error('no picture');
    return new ImageTexture(size.width, size.height, null, scale);
  }
  const isDrawing = bytes[0] === '<'.charCodeAt(0);
  const blob = new Blob([bytes as Uint8Array<ArrayBuffer>], { type: isDrawing ? 'image/svg+xml' : '' });
  const image = await (isDrawing ? decodeDrawing(blob, size) : createImageBitmap(blob));
  return new ImageTexture(image.width, image.height, image, scale);
}

/** Browsers make no bitmap of an SVG file, and know no size of one that has only a box. */
async function decodeDrawing(blob: Blob, size: { width: number; height: number } | null) {
  if (!size) throw new Error('no picture');
  const image = new Image();
  image.src = URL.createObjectURL(blob);
  try {
    await image.decode();
    const canvas = Object.assign(document.createElement('canvas'), size);
    canvas.getContext('2d')!.drawImage(image, 0, 0, size.width, size.height);
    return canvas;
  } finally {
    URL.revokeObjectURL(image.src);
  }
}
