import { raisedSkin } from './frameSkin';
import { Ground } from './Ground';

/** A sheet of paper that holds what a window shows. */
export class Paper extends Ground {
  static override skin: object = raisedSkin('kit/paper');
}
