/*
 * Draws one row of a list that shows a player with head, name and power; whenever the row's data
 * changes, the skin's parts and the player go to showPlayer together, so the row keeps no state of
 * its own.
 */
import type { kingsfightbase } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { showPlayer } from '../../ui/head/showPlayer';
import { onPaper, rowBack } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 114 },
  imgBack: rowBack,
  comHead: { is: 'BaseHeadView', left: 16, midY: 0 },
  labName: { is: 'Label', ...onPaper.strong, left: 120, top: 24 },
  labPower: { is: 'Label', ...onPaper.note, left: 120, top: 62 },
} satisfies Parts;

/** Somebody who has emptied a box. */
export class KingFightWinnerItem extends BaseItemRender<kingsfightbase.Player, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    showPlayer(this.ui, this.data);
  }
}
