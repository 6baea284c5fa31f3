import { SoundId } from '../../framework/sound/SoundId';
import { roundSkin } from './buttonSkin';
import { KitButton } from './KitButton';

const skin = roundSkin('kit/close', 64);

/** Closes a window; sits on its upper right corner. */
export class CloseButton extends KitButton<typeof skin> {
  static override skin = skin;
  override tapSound = SoundId.BACK;
}
