import { roundSkin } from './buttonSkin';
import { BACK_SOUND, KitButton } from './KitButton';

const skin = roundSkin('kit/close', 64);

/** Closes a window; sits on its upper right corner. */
export class CloseButton extends KitButton<typeof skin> {
  static override skin = skin;
  override tapSound = BACK_SOUND;
}
