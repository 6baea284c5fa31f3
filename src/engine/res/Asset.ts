import type { ImageTexture } from '../display/ImageTexture';
import type { Sound } from '../sound/Sound';
import type { PictureFont } from './PictureFont';
import type { Sheet } from './Sheet';

/** What the resources of each kind become. */
export interface AssetValues {
  image: ImageTexture;
  sheet: Sheet;
  json: any;
  text: string;
  bytes: Uint8Array;
  sound: Sound;
  bitmapFont: PictureFont;
  /** The bytes of a font file, for `host.addFont`. */
  font: Uint8Array;
}

export type AssetKind = keyof AssetValues;

export interface Asset {
  name: string;
  /** Its address below the root of the resources. */
  url: string;
  kind: AssetKind;
}

/** The list of resources by name, as it lies in a file. */
export interface Manifest {
  /** The address alone where its ending tells the kind. `frames` are the pictures of a sheet that have names of their own. */
  assets?: Record<string, string | { url: string; kind?: AssetKind; frames?: readonly string[] }>;
  groups?: Record<string, readonly string[]>;
}

const kinds: Record<string, AssetKind> = {
  png: 'image',
  jpg: 'image',
  jpeg: 'image',
  webp: 'image',
  svg: 'image',
  json: 'json',
  txt: 'text',
  mp3: 'sound',
  ogg: 'sound',
  wav: 'sound',
  fnt: 'bitmapFont',
  ttf: 'font',
  otf: 'font',
  woff2: 'font',
};

/** The kind that the ending of an address tells. */
export function kindOf(url: string): AssetKind {
  const ending = /\.(\w+)(\?|$)/.exec(url)?.[1] ?? '';
  return kinds[ending.toLowerCase()] ?? 'bytes';
}
