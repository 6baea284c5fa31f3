import type { Art, ById, ByName, Id, Int } from '../kinds';

/** What a hero can wear in place of his own look. */
export interface FashionData {
  FashionName?: string;
  /** The skeletons of the drawing, one for each part. */
  FashionUi?: Art<'dragon/ui/{}', string>[];
  /** Where the parts stand, and how large they are; then the same in the hero windows. */
  FashionUiPos?: [number, number][];
  FashionUiScale?: [number, number][];
  FashionUiPosToC?: [number, number][];
  FashionUiScaleToC?: [number, number][];
  /** How far the drawing is shifted in his story. */
  FashionPosOffset?: [number, number];
  /** As in `HeroData`. */
  CanScale?: Int;
  CanDrag?: Int;
  ScaleLimit?: [number, number];
  DragLimit?: [number, number];
  /** Does the drawing answer a touch? */
  TouchShow?: boolean;
  /** The background that belongs to it. */
  BgUrl?: Art<'icon/skinBg/{}.jpg', string>;
  /** How the player comes by it: in words, and the way there. */
  GetWayDesc?: string;
  GetWayId?: Id<'ItemWayData'>;
  /** What it adds to every hero of that number, also while he wears another one. */
  Attrs?: ByName<number>;
  /** Points of the skin book. */
  CollectPoint?: Int;
  /** 1: it can be had only for a while. */
  IsLimit?: Int;
  /** What he says when the player gets it, and his story with it. */
  GachaWord?: string;
  Story?: string;
  /** Pictures of its sale; named after hero and skin where nothing is said. */
  TitileRes?: Art<'{}_png', string>;
  LimitEff?: Art<'dragon/ui/{}', string>;
  LimitBg?: Art<'{}_png', string>;
  NameBg?: Art<'{}_png', string>;
  NameTextColor?: Int;
}

/** By hero, then by fashion. */
export type Table = ById<ById<FashionData>>;
