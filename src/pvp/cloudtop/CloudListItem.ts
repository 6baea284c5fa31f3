/*
 * Draws one step of the ladder with the players on it. The data decide the state, and the state
 * decides the size, the picture and where the first player stands.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { HIGH, HIGHEST, type Step } from './steps';

/** The first one stands higher where he is alone. */
const HIGHER = HIGHEST - HIGH;

/**
 * In the state 'top' the row grows from HIGH to HIGHEST, and the first player moves down by just
 * that difference.
 */
const skin = {
  self: { is: 'Self', width: 720, height: HIGH, in: { top: { height: HIGHEST } } },
  imgStep: {
    is: 'Picture', left: 0, top: 0, width: 720, height: HIGH, source: 'cloud_steps_png',
    in: { top: { height: HIGHEST, source: 'cloud_throne_png' } },
  },
  player1: { is: 'CloudTopPlayerItem', x: 432, y: 0, in: { top: { x: 275, y: HIGHER } } },
  player2: { is: 'CloudTopPlayerItem', x: 118, y: 0 },
} satisfies Parts<'top'>;

/** A step of the ladder, with one player or two. */
export class CloudListItem extends BaseItemRender<Step, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { player1, player2 } = this.ui, { plarers: [one, other], isTopOne } = this.data;
    this.state = isTopOne ? 'top' : '';
    player1.data = one!;
    // The top step hides the second player even if the data have one. A hidden player gets no new
    // data.
    player2.visible = !!other && !isTopOne;
    if (player2.visible) player2.data = other!;
  }
}
