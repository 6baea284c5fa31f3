import { SoundId } from '../../framework/sound/SoundId';
import { roundSkin } from './buttonSkin';
import { KitButton } from './KitButton';

const skin = roundSkin('kit/back', 88);

/** Leads back; lies at the lower left. */
export class BackButton extends KitButton<typeof skin> {
  static override skin = skin;
  override tapSound = SoundId.BACK;
}
