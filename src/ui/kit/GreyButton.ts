import { buttonSkin } from './buttonSkin';
import { KitButton } from './KitButton';

const skin = buttonSkin('grey');

/** What is not offered now, though it answers a tap. */
export class GreyButton extends KitButton<typeof skin> {
  static override skin = skin;
}
