import { buttonSkin } from './buttonSkin';
import { KitButton } from './KitButton';

const skin = buttonSkin('paper');

/** A quiet one on paper. */
export class PaperButton extends KitButton<typeof skin> {
  static override skin = skin;
}
