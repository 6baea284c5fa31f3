/*
 * Gives `KitButton` the round skin made for 'kit/minus' and adds no behaviour.
 */
import { roundSkin } from './buttonSkin';
import { KitButton } from './KitButton';

const skin = roundSkin('kit/minus', 44);

/** Takes one less. */
export class MinusButton extends KitButton<typeof skin> {
  static override skin = skin;
}
