import type { ImageTexture } from '../display/ImageTexture';
import { Sound } from '../sound/Sound';
import type { AssetKind, AssetValues } from './Asset';
import { decodeImage } from './decodeImage';
import { PictureFont, type FontData } from './PictureFont';
import { Sheet, type SheetData } from './Sheet';

/** Loads the image that lies beside a file; its own name when none is given. */
type Beside = (file?: string) => Promise<unknown>;

type Readers = { [K in AssetKind]: (bytes: Uint8Array, beside: Beside) => AssetValues[K] | Promise<AssetValues[K]> };

const textOf = (bytes: Uint8Array) => new TextDecoder().decode(bytes);

/** They make the values of the bytes of a file. */
export const readers: Readers = {
  image: decodeImage,
  async sheet(bytes, beside) {
    const data = JSON.parse(textOf(bytes)) as SheetData;
    return new Sheet(data, (await beside(data.image)) as ImageTexture);
  },
  json: (bytes) => JSON.parse(textOf(bytes)) as unknown,
  text: textOf,
  bytes: (bytes) => bytes,
  // Decoding takes the bytes away from whoever holds them.
  sound: (bytes) => Sound.read(bytes.slice().buffer as ArrayBuffer),
  async bitmapFont(bytes, beside) {
    const data = JSON.parse(textOf(bytes)) as FontData;
    return new PictureFont(data, (await beside(data.image)) as ImageTexture);
  },
  font: (bytes) => bytes,
};
