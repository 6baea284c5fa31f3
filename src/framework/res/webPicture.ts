import { assets, type Picture } from '../../engine';
import { isFullAddress } from './ResVer';

/** The address that each picture was told last. */
const wanted = new WeakMap<Picture, string>();

/** An address that came from outside, if it is one of the web; else nothing. */
export const webAddress = (value: unknown): string => (typeof value === 'string' && isFullAddress(value) ? value : '');

/** Shows what lies at an address from outside. The picture keeps its own until that is in, and where it cannot be had. */
export async function showWebPicture(picture: Picture, address: unknown): Promise<void> {
  const url = webAddress(address);
  wanted.set(picture, url);
  const texture = url && (await assets.fetch(url, 'image').catch(() => null));
  if (texture && wanted.get(picture) === url) picture.source = texture;
}
