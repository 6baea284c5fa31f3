/*
 * Sets a title picture above a podium and passes the players on in the order given, which alone
 * decides their steps; `noteOf` writes the line under each player who is there.
 */
import type { Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import type { RankSource } from './CmnRankHelper';

const skin = {
  self: { is: 'Self', width: 660, height: 510 },
  imgTitle: { is: 'Picture', midX: 0, top: 0 },
  podium: { is: 'Podium', midX: 0, bottom: 0 },
} satisfies Parts;

/** Who leads in an event. */
export class TopRanksView extends BaseView<typeof skin> {
  static override skin: object = skin;

  setTitle(source: string): void {
    this.ui.imgTitle.source = source;
  }

  refreshRank(ranks: readonly RankSource[], noteOf: (player: any) => string): void {
    this.ui.podium.show(ranks, noteOf);
  }
}
