import type { Visual } from './Visual';

/** What changed on a visual since it was last drawn. */
export const MOVED = 1;
/** Alpha, visibility, colours, blur. */
export const LOOK = 2;
/** Children came, went or changed places. */
export const ORDER = 4;
/** The picture, text or shape itself, or its size. */
export const CONTENT = 8;
export const CLIP = 16;
export const ALL = 31;

/** The visuals on the stage that the next drawing must look at. Nothing is noted where nothing draws. */
export const changes = { noted: false, list: [] as Visual[] };
