/*
 * Draws one heart from a single yes or no: in full colour while the life is left, grey and at 0.6
 * opacity once it is gone.
 */
import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';

const skin = {
  self: { is: 'Self', width: 40, height: 40 },
  imgHeart: { is: 'Picture', width: 40, height: 40, source: 'icon/funcicons/heart.png' },
} satisfies Parts;

/** One of the boss's lives: red while he has it. */
export class LegionBossLife extends BaseItemRender<boolean, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.greyed = !this.data;
    this.alpha = this.data ? 1 : 0.6;
  }
}
