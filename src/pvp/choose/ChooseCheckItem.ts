import type { txranking } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { rowBack } from '../../ui/kit/look';
import { ChooseCheckItemBase } from './ChooseCheckItemBase';
import { ChooseCtrl } from './ChooseCtrl';

export interface Checked {
  readonly player: txranking.Player;
  readonly team: number;
  /** Can his heroes be looked at? */
  readonly canLook: boolean;
  /** Whose match it is: 1 the player's, 2 one of others. */
  readonly view: number;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 284 },
  imgBack: rowBack,
  lineup: { is: 'PlayerLineup', midX: 0, top: 14, scale: 0.98 },
} satisfies Parts;

/** One side of a match, with all that he sends. A tap on a hero shows him. */
export class ChooseCheckItem extends ChooseCheckItemBase<Checked, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addEUIEvent(this.ui.lineup.ui.listHero, 'rowTap', ({ data: { index } }) => {
      const { player: { uid, hero_info = [] }, team, canLook, view } = this.data;
      const places = hero_info.map(({ hero_pos }) => hero_pos).sort((a, b) => a - b);
      if (canLook) ChooseCtrl.ins().sendLookHeroInfo(uid, team, view, places[index]);
    });
  }

  protected override dataChanged(): void {
    const { player } = this.data;
    this.ui.lineup.show({ ...player, score: Number(player.score) }, player.srvname);
  }
}
