import { Widget } from '../../engine';
import { raisedSkin } from './frameSkin';

/** A sheet of paper that holds what a window shows. */
export class Paper extends Widget {
  static override skin: object = raisedSkin('kit/paper');
}
