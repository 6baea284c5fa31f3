import { guard } from '../core/Clock';
import { Body, type Page } from './Body';
import { playing, Skeleton } from './Skeleton';
import type { SkeletonData } from './SkeletonData';

const bodies = new Map<string, Body>();
const moving: Skeleton[] = [];

/** All bodies that skeletons can be made of, and the one step that moves them. */
export const skeletons = {
  /** Takes the data of a name once for all its skeletons: the bytes of its file, or what they hold. */
  add(name: string, data: ArrayBuffer | Uint8Array | SkeletonData, pages: readonly Page[]): void {
    const read = 'bones' in data ? data : (JSON.parse(new TextDecoder().decode(data)) as SkeletonData);
    bodies.set(name, new Body(name, read, pages));
  },

  /** Is the data there, with all its pages in memory? */
  has(name: string): boolean {
    return bodies.get(name)?.alive ?? false;
  },

  /** Forgets the data; living skeletons keep theirs. */
  drop(name: string): void {
    bodies.delete(name);
  },

  /** The pages of that name, none when it is unknown. */
  pages(name: string): readonly Page[] {
    return bodies.get(name)?.pages ?? [];
  },

  /** A skeleton of that name, or null when it is unknown. */
  make(name: string): Skeleton | null {
    const body = bodies.get(name);
    return body ? new Skeleton(body) : null;
  },

  /** Moves all skeletons that play on the stage. Called once a frame. */
  advance(seconds: number): void {
    moving.push(...playing);
    for (const skeleton of moving) {
      if (playing.has(skeleton)) guard(skeleton.$step, skeleton, seconds);
    }
    moving.length = 0;
  },
};
