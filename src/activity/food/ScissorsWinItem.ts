import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';

const skin = { self: { is: 'Self', width: 96, height: 60 }, imgResult: { is: 'Picture', midX: 0, midY: 0 } } satisfies Parts;

/** How a round of rock, paper, scissors has ended: 1 is won. */
export class ScissorsWinItem extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.ui.imgResult.source = this.data === 1 ? 'scissors_yf_01_png' : 'scissors_yf_02_png';
  }
}
