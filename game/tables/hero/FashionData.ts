import type { ById } from '../kinds';

/** What a hero can wear in place of his own look. */
export interface FashionData {
  FashionName?: string;
  /** The skeletons of the drawing, one for each part. */
  FashionUi?: string[];
  /** Where the parts stand, and how large they are; then the same in the hero windows. */
  FashionUiPos?: [number, number][];
  FashionUiScale?: [number, number][];
  FashionUiPosToC?: [number, number][];
  FashionUiScaleToC?: [number, number][];
  /** Does the drawing answer a touch? */
  TouchShow?: boolean;
  /** The background that belongs to it. */
  BgUrl?: string;
}

/** By hero, then by fashion. */
export type Table = ById<ById<FashionData>>;
