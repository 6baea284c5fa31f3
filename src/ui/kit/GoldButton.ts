import { buttonSkin } from './buttonSkin';
import { KitButton } from './KitButton';

const skin = buttonSkin('gold');

/** What the player is here for: it goes on. */
export class GoldButton extends KitButton<typeof skin> {
  static override skin = skin;
}
