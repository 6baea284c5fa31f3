/*
 * Gives the engine's slider its looks: in a field 64 high lie a track, a gold bar 3 further in and
 * a larger thumb.
 */
import { type Parts, Slider } from '../../engine';

const skin = {
  self: { is: 'Self', width: 400, height: 64 },
  track: { is: 'Picture', left: 0, right: 0, midY: 0, height: 20, source: 'kit/track' },
  bar: { is: 'Picture', left: 3, right: 3, midY: 0, height: 14, source: 'kit/fill-gold' },
  thumb: { is: 'Picture', midY: 0, width: 60, height: 60, source: 'kit/slider-thumb' },
} satisfies Parts;

/** A number that the player drags. */
export class SlideBar extends Slider<typeof skin> {
  static override skin: object = skin;
}
