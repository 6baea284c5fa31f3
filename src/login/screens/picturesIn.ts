import { assets } from '../../engine';
import { waitRes } from '../../framework/view/Ties';

/** The pictures that a skin shows. */
export function* picturesIn(skin: unknown): Generator<string> {
  if (typeof skin !== 'object' || !skin) return;
  for (const [key, value] of Object.entries(skin)) {
    if (key === 'source' && typeof value === 'string') yield value;
    else yield* picturesIn(value);
  }
}

/** Brings the pictures of a skin, and others by name, so that all of them show at once. One that is missing holds nobody up. */
export async function bringPictures(skin: object, ...more: string[]): Promise<void> {
  await Promise.allSettled([...picturesIn(skin), ...more].filter((name) => !assets.peek(name)).map(waitRes));
}
