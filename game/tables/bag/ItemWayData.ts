import type { Art, Id, Int, Window } from '../kinds';

/** A way to get or to use something. */
export interface ItemWayData {
  /** Its own number; the client fills it in. */
  Id?: Int;
  /** Without a function a second line follows after "#". */
  Title: string;
  FuncOpenNo?: Art<'icon/funcicons/{}.png', Id<'ActivateData'>>;
  /** The window of a way without a function. */
  ViewOpen?: { ViewName: Window; ViewParams?: Int[] };
  /** The theme activities in which there is this way. */
  ThemeActNo?: Int[];
  /** 1: hidden while its theme activity does not run. */
  AutoHide?: Int;
  /** 1: hidden where nothing may be sold. */
  IsHideCtrl?: Int;
  /** Higher ones stand first; `sort_priority` goes before `Priority`. */
  Priority?: Int;
  sort_priority?: Int;
}
