/*
 * Draws one hunter as a figure with the name below it, and is filled again through show whenever
 * it has to stand for somebody else.
 */
import type { clubbounty } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { fitWords } from '../../ui/kit/fitWords';
import { onPicture } from '../../ui/kit/look';

const WIDTH = 118;
const FEET = 108;
const NAME = 20;

/**
 * The anchor lies at the feet, at 59 and 108, so whoever places this view places the feet; the
 * name hangs below that point.
 */
const skin = {
  self: { is: 'Self', width: WIDTH, height: FEET + 30, anchorX: WIDTH / 2, anchorY: FEET },
  figure: { is: 'HeroFigure', x: WIDTH / 2, y: FEET, scale: 0.78 },
  labName: { is: 'Label', ...onPicture.strong, size: NAME, midX: 0, y: FEET + 6 },
} satisfies Parts;

/** A member who hunts the bounty boss, on his feet. */
export class BountyHunter extends BaseView<typeof skin> {
  static override skin: object = skin;

  show({ photo, name }: clubbounty.Hunter): void {
    const { figure, labName } = this.ui;
    figure.show(photo);
    labName.text = name;
    fitWords(labName, NAME, WIDTH);
  }
}
