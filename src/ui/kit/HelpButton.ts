/*
 * Gives `KitButton` the round skin made for 'kit/help' and adds no behaviour.
 */
import { roundSkin } from './buttonSkin';
import { KitButton } from './KitButton';

const skin = roundSkin('kit/help', 52);

/** Opens the rules. */
export class HelpButton extends KitButton<typeof skin> {
  static override skin = skin;
}
