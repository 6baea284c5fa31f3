import { frameSkin } from './frameSkin';
import { Ground } from './Ground';

/** A dark panel over a scene. */
export class Ink extends Ground {
  static override skin: object = frameSkin('kit/ink');
}
