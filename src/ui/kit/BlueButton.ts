import { buttonSkin } from './buttonSkin';
import { KitButton } from './KitButton';

const skin = buttonSkin('blue');

/** What he can also do. */
export class BlueButton extends KitButton<typeof skin> {
  static override skin = skin;
}
