import { Widget } from '../../engine';
import { frameSkin } from './frameSkin';

/** A sunken field on paper that holds things which belong together. */
export class Inset extends Widget {
  static override skin: object = frameSkin('kit/slot');
}
