/*
 * Sets ColorCokeView up for game 1033, with its own skin, cup position and ColorCokeItem1 as the
 * cup made.
 */
import { ColorCokeItem1 } from './ColorCokeItem1';
import { ColorCokeView } from './ColorCokeView';

const ColorCodeSkin1 = {};

export class ColorCokeView1 extends ColorCokeView {
  static override skin: object = ColorCodeSkin1;
  override readonly gameId = 1033;
  override readonly cupY = 425;

  override doNewCoke(): ColorCokeItem1 {
    return new ColorCokeItem1();
  }
}
