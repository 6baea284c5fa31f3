import type { Art, Int, Window } from '../kinds';

/** A step of the guide. Those of the opening story only say something. */
export interface GuideStepData {
  /** Its own number, written when the table is first read. */
  id?: Int;
  /** The window that it belongs to; without one it is shown wherever its part is to be seen. */
  openView?: Window;
  /** The view that holds the part, where that is not the window. */
  sence?: Window;
  /** What it points at: a part by its name in the skin, a row as `list[0]`, or a building of the city by its `GuideKey`. */
  button?: string;
  /** 1: it comes only when it is called for. */
  special?: Int;
  /** 1: who skips forward to it sees it at once. */
  pass?: Int;
  /** Reported once when it is passed. */
  track?: Int;
  /** For who comes back at this step: 1 leaves it out, another number comes before it. */
  ignore?: Int;
  /** Who says it: the number of a hero or monster; and how much higher the words stand, where they would cover something. */
  coordinate?: { heroNo?: Art<'icon/npc/{}.png'>; up?: Int };
  rookieDesc?: string;
  /** How it sounds. */
  voice?: Art<'sound/guide/guide_{}.mp3'>;
  /** Milliseconds that the words stay. */
  time?: Int;
}
