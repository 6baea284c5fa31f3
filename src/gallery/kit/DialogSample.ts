import { BaseWin } from '../../framework/view/BaseWin';
import { DialogSampleSkin } from './DialogSampleSkin';

/** A question to the player, as an example. */
export class DialogSample extends BaseWin<typeof DialogSampleSkin> {
  static override skin = DialogSampleSkin;
}
