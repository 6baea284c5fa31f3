import { CheckBox } from '../../engine';
import { checkSkin } from './checkSkin';

/** One of several, of which a `RadioGroup` lets only one be on. */
export class Radio extends CheckBox {
  static override skin: object = checkSkin('kit/radio-off', 'kit/radio-on');
}
