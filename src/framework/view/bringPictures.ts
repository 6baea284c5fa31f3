import { assets, frames } from '../../engine';
import { Priority } from '../res/Priority';

/** No screen waits longer for its pictures. */
export const PATIENCE = 1000;
/** But a loading screen may stay longer, until the scene behind it is whole. */
export const SCENE_PATIENCE = 10_000;

/** The pictures that a skin shows. */
function* picturesIn(skin: unknown): Generator<string> {
  if (typeof skin !== 'object' || !skin) return;
  for (const [key, value] of Object.entries(skin)) {
    if (key === 'source' && typeof value === 'string') yield value;
    else yield* picturesIn(value);
  }
}

/** Those of a skin that are not in yet. */
export const missingIn = (skin: unknown): string[] => [...picturesIn(skin)].filter((name) => !assets.peek(name));

/** Brings pictures, so that all of them show at once. One that cannot be had holds nobody up. */
export async function bringPictures(names: readonly string[], priority: number = Priority.PICTURE): Promise<void> {
  await Promise.allSettled(names.map((name) => assets.get(name, priority)));
}

/** Waits for what is on its way, but not for ever. */
export const inPatience = (coming: Promise<unknown>, patience = PATIENCE): Promise<unknown> =>
  Promise.race([coming, new Promise<void>((done) => frames.after(patience, done))]);
