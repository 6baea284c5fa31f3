import { buttonSkin } from './buttonSkin';
import { KitButton } from './KitButton';

const skin = buttonSkin('ink');

/** A button over a scene or on ink. */
export class InkButton extends KitButton<typeof skin> {
  static override skin = skin;
}
