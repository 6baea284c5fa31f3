/*
 * Gives `KitButton` the round skin made for 'kit/plus'; `MoneySlot` holds one as `btnAdd`.
 */
import { roundSkin } from './buttonSkin';
import { KitButton } from './KitButton';

const skin = roundSkin('kit/plus', 44);

/** Gets more. */
export class PlusButton extends KitButton<typeof skin> {
  static override skin = skin;
}
