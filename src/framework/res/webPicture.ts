import { assets, type Picture } from '../../engine';
import { isFullAddress } from './ResVer';

/** The address that each picture was told last. */
const wanted = new WeakMap<Picture, string>();

/** An address that came from outside, if it is one of the web; else nothing. */
export const webAddress = (value: unknown): string => (typeof value === 'string' && isFullAddress(value) ? value : '');

/** Shows what lies at an address from outside, and answers whether it does. Else the picture keeps its own. */
export async function showWebPicture(picture: Picture, address: unknown): Promise<boolean> {
  const url = webAddress(address);
  wanted.set(picture, url);
  const texture = url && (await assets.fetch(url, 'image').catch(() => null));
  if (!texture || wanted.get(picture) !== url) return false;
  picture.source = texture;
  return true;
}
