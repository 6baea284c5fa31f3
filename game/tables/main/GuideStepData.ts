import type { Art, Int } from '../kinds';

/** A step of the guide. Those of the opening story only say something. */
export interface GuideStepData {
  /** Who says it: the number of a hero or monster. */
  coordinate?: { heroNo?: Art<'icon/npc/{}.png'> };
  rookieDesc?: string;
  /** Milliseconds that the words stay. */
  time?: Int;
}
