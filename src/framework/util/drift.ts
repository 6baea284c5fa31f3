import { type Group, Picture } from '../../engine';

/** What lies behind the whole number. */
export const part = (value: number): number => value - Math.floor(value);

/** A number from 0 to 1 that belongs to these two. */
export const chance = (a: number, b: number): number => part(Math.sin(a * 127.1 + b * 311.7) * 43758.5453);

/** How visible something is at a part of its life: in over the first bit, out over the last. */
export const seen = (life: number, edge: number): number => Math.min(1, life / edge, (1 - life) / edge);

/** Puts a picture into a group that many times; each is turned and scaled about its middle. */
export function strew(group: Group, count: number, source: string): Picture[] {
  return Array.from({ length: count }, () => {
    const picture = group.add(new Picture(source));
    picture.touchable = false;
    picture.on('loaded', () => Object.assign(picture, { anchorX: picture.width / 2, anchorY: picture.height / 2 }));
    return picture;
  });
}
