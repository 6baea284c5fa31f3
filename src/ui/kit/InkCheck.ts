import { CheckBox } from '../../engine';
import { checkSkin } from './checkSkin';
import { onInk } from './look';

/** A box that the player ticks, on ink. */
export class InkCheck extends CheckBox {
  static override skin: object = checkSkin('kit/check-off', 'kit/check-on', onInk);
}
