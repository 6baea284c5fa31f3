/*
 * Draws one round of a match as two players side by side, with the number of the round between
 * them. The data is a Meeting, which the row splits between two items of the same class.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onPaper } from '../../ui/kit/look';
import type { TeamLineup } from '../team/TeamArenaHelp';

/** Who meets whom. */
export interface Meeting {
  readonly round: number;
  /**
   * Either side may be undefined; the row passes that on to its item as it is.
   */
  readonly left?: TeamLineup | undefined;
  readonly right?: TeamLineup | undefined;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 352 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  labRound: { is: 'Label', ...onPaper.note, midX: 0, top: 10 },
  imgLine: { is: 'Plate', midX: 0, top: 46, bottom: 16, width: 2, colour: 0xc7a56b },
  itemLeft: { is: 'WorldTeamPrePlayerItem', left: 6, top: 44 },
  itemRight: { is: 'WorldTeamPrePlayerItem', right: 6, top: 44 },
} satisfies Parts;

/** Two players who will meet in a match, with all that they bring. */
export class WorldTeamMatchDetailRow extends BaseItemRender<Meeting, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { labRound, itemLeft, itemRight } = this.ui, { round, left, right } = this.data;
    labRound.text = `第${round}场`;
    // Both items share a class, so the right one is told its side, and that before its data
    // arrives.
    itemRight.isRightCom = true;
    itemLeft.data = left;
    itemRight.data = right;
  }
}
