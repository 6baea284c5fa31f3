/*
 * Draws one of the top places on the expedition page: medal, name and waves. A place that nobody
 * holds still gets a row, with its medal and the text for a vacancy.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onInk } from '../../ui/kit/look';
import type { RankRow } from './ExpeditionModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 40 },
  imgRank: { is: 'Picture', left: 4, midY: 0, width: 40, height: 40 },
  labName: { is: 'Label', ...onInk.body, size: 22, left: 58, midY: 0 },
  labStep: { is: 'Label', ...onInk.strong, size: 22, right: 10, midY: 0 },
} satisfies Parts;

export interface TopPlace {
  /**
   * Kept apart from rankData, because the medal is needed even where there is no player to read a
   * place from.
   */
  readonly rank: number;
  /** Nothing where nobody holds it. */
  readonly rankData: RankRow | undefined;
}

/** One of the first three of the expedition. */
export class ExpeditionSmallRankItem extends BaseItemRender<TopPlace, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgRank, labName, labStep } = this.ui, { rank, rankData } = this.data;
    // Depends on the place alone, so it is right for a vacant row too.
    imgRank.source = PathUtil.top3Rank(rank);
    labName.text = rankData?.name ?? Lang.RANK_VACANT;
    // The text is cleared for a vacant place, since a row that showed a player before would
    // otherwise keep his waves.
    labStep.text = rankData ? rankData.step + Lang.EXPEDITION_STEP : '';
  }
}
