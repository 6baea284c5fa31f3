/*
 * Draws a leading place of a ranking as a medal, a name and points. setList ties this class to a
 * list and fills it, and dataChanged then writes the data of a row into the parts of its skin.
 */
import type { fateful_duel } from '../../../build/types/messages';
import type { List, Parts } from '../../engine';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onInk } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 330, height: 50 },
  imgBack: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/row-ink' },
  imgRank: { is: 'Picture', left: 6, midY: 0, width: 44, height: 44 },
  labName: { is: 'Label', ...onInk.body, size: 22, left: 58, midY: 0, maxWidth: 150 },
  labScore: { is: 'Label', ...onInk.strong, size: 22, right: 16, midY: 0 },
} satisfies Parts;

/** One of the first in a duel of fate: medal, name and points. */
export class FateDuelRankRenderer extends BaseItemRender<fateful_duel.Rank, typeof skin> {
  static override skin: object = skin;

  static setList(list: List, rows: readonly fateful_duel.Rank[]): void {
    // The skin of the duel's screen names no row class for this list, so it is set here, before
    // the rows.
    list.rowClass = FateDuelRankRenderer;
    // Spread into a new array, so the list does not get hold of the caller's read-only one.
    list.rows.replaceAll([...rows]);
  }

  protected override dataChanged(): void {
    const { imgRank, labName, labScore } = this.ui, { rank, name, integral } = this.data;
    imgRank.source = PathUtil.top3Rank(rank);
    labName.text = name;
    labScore.text = `${integral}`;
  }
}
