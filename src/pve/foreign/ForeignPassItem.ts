/*
 * Draws one pass as a stone with its number, and with a glow behind it while it is chosen. The
 * row's data alone decides the look; nothing is asked of a model.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPicture } from '../../ui/kit/look';

export interface ForeignPass {
  readonly pass: number;
  readonly isWon: boolean;
  readonly isOpen: boolean;
  readonly isLast: boolean;
  readonly isChosen: boolean;
}

const skin = {
  self: { is: 'Self', width: 96, height: 124, childrenTouchable: false },
  imgGlow: { is: 'Picture', x: 48, y: 62, anchorX: 80, anchorY: 80, width: 160, height: 160, source: 'kit/glow' },
  imgStone: { is: 'Picture', width: 96, height: 96 },
  labPass: { is: 'Label', ...onPicture.strong, midX: 0, top: 94 },
} satisfies Parts;

/** A pass on the way through its chapter. */
export class ForeignPassItem extends BaseItemRender<ForeignPass, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgGlow, imgStone, labPass } = this.ui, { pass, isWon, isOpen, isLast, isChosen } = this.data;
    // The order of the questions matters: won comes before last, and last before open. A last pass
    // that is neither won nor open is therefore 'boss' too, and only the grey sets it apart from
    // an open one.
    const look = isWon ? (isLast ? 'bossWon' : 'won') : isLast ? 'boss' : isOpen ? 'now' : 'coming';
    imgStone.source = `campaign_level_${look}_png`;
    imgStone.greyed = !isWon && !isOpen;
    imgGlow.visible = isChosen;
    labPass.text = `${pass}`;
  }
}
