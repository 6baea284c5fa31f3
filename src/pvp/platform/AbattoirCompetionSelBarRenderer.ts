/*
 * Draws one row of the battlefield chooser with its own skin, and overrides the base's text
 * colouring so that the words are white.
 */
import { CommonSelectBarRenderer } from '../../ui/select/CommonSelectBarRenderer';
import { CommonSelectBarRendererSkin3 } from '../../ui/select/selectSkins';
import type { Battlefield } from './competitions';

const WHITE = 0xffffff;

/** A battlefield to choose. */
export class AbattoirCompetionSelBarRenderer extends CommonSelectBarRenderer<Battlefield> {
  constructor() {
    super(CommonSelectBarRendererSkin3);
  }

  protected override setTextColor(): void {
    this.colour = WHITE;
  }
}
