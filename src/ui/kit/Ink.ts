import { Widget } from '../../engine';
import { frameSkin } from './frameSkin';

/** A dark panel over a scene. */
export class Ink extends Widget {
  static override skin: object = frameSkin('kit/ink');
}
