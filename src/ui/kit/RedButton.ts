import { buttonSkin } from './buttonSkin';
import { KitButton } from './KitButton';

const skin = buttonSkin('red');

/** Gives something up for good. */
export class RedButton extends KitButton<typeof skin> {
  static override skin = skin;
}
