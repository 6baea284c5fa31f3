import { buttonSkin } from './buttonSkin';
import { KitButton } from './KitButton';

const skin = buttonSkin('green');

/** Takes what is ready, agrees. */
export class GreenButton extends KitButton<typeof skin> {
  static override skin = skin;
}
