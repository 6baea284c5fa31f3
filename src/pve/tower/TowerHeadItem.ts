/*
 * Draws one player's head from his Photo alone. TowerItem lists these with a gap of -16, so heads
 * 54 wide overlap and follow each other every 38.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { TowerPlayer } from './TowerInfo';

const skin = {
  self: { is: 'Self', width: 54, height: 54 },
  comHead: { is: 'BaseHeadCom', width: 54, height: 54 },
} satisfies Parts;

/** Somebody who stands on a floor. */
export class TowerHeadItem extends BaseItemRender<TowerPlayer, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.ui.comHead.refreshHead(this.data.Photo);
  }
}
