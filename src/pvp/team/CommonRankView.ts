import type { Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';

/** One of the first three, as the contests tell of them. */
export interface TopRank {
  readonly uid: number;
  readonly fightType: number;
  readonly name: string;
  readonly score: string;
  readonly headInfo: { readonly photo: string; readonly grade: number; readonly headframe: number };
  /** Words about his points. */
  readonly point: string;
  readonly baType: number;
  /** His figure. */
  readonly model: string;
  readonly serName: string;
}

const skin = {
  self: { is: 'Self', width: 660, height: 450 },
  podium: { is: 'Podium' },
} satisfies Parts;

/** The figures of the first three of a contest. */
export class CommonRankView extends BaseView<typeof skin> {
  static override skin: object = skin;

  /** By rank. */
  showRanks(ranks: ReadonlyMap<number, TopRank>): void {
    const players = [1, 2, 3].map((rank) => {
      const one = ranks.get(rank);
      return one && { ...one, srvname: one.serName, adv_image: one.model, photo: one.headInfo.photo };
    });
    this.ui.podium.show(players, ({ point }: TopRank) => point);
  }
}
