import { Widget } from '../../engine';
import { raisedSkin } from './frameSkin';

/** A small sheet of paper with room for a few words. */
export class Card extends Widget {
  static override skin: object = raisedSkin('kit/paper-small');
}
