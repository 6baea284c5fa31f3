import { CheckBox } from '../../engine';
import { checkSkin } from './checkSkin';

/** A box that the player ticks. */
export class Check extends CheckBox {
  static override skin: object = checkSkin('kit/check-off', 'kit/check-on');
}
