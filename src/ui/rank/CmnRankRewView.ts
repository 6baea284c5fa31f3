import type { Parts, RowClass } from '../../engine';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { BaseView } from '../../framework/view/BaseView';
import { full } from '../kit/look';
import { CmnRankRewItem } from './CmnRankRewItem';
import { type RankReward, rewards } from './RankReward';

const CmnRankRewSkin = {
  gp: {
    is: 'Group', ...full, parts: {
      scr: { is: 'ListBox', left: 0, right: 0, top: 0, bottom: 0, parts: { list: { is: 'List', column: { gap: 10 } } } },
    },
  },
} satisfies Parts;

/** The own row with the room above it. */
const OWN = 158;

/** The player's place. */
export interface OwnRank extends RankReward {
  /** Shows it also where no row of the table is for it. */
  showData?: boolean;
}

export interface RankRewards {
  rank: readonly RankReward[];
  self?: OwnRank | null;
  /** The class of the rows. */
  cls?: new () => CmnRankRewItem;
  hideSelf?: boolean;
}

/** What the places of a ranking get, with the player's own place below. */
export class CmnRankRewView extends BaseView<typeof CmnRankRewSkin> {
  static override skin: object = CmnRankRewSkin;
  private own: CmnRankRewItem | null = null;

  setData(table: RankRewards): void {
    const { rank: rows, cls = CmnRankRewItem, hideSelf = false, self } = table;
    const { scr, list } = this.ui;
    list.rowClass = cls as RowClass;
    EuiUtils.stopTo0(scr);
    EuiUtils.setListPlayRun(list, rows);
    scr.bottom = hideSelf ? 0 : OWN;
    if (this.own) this.own.visible = !hideSelf;
    if (hideSelf) return;
    const rank = self?.start ?? 0;
    const row = rank > 0 ? rows.find((one) => rewards(one, rank)) : undefined;
    if (self && row) Object.assign(self, { rewId: row.rewId, entries: row.entries });
    const isInside = rank > 0 && rank <= this.getMaxRank(table);
    this.ownRow(cls).data = isInside || self?.showData ? self : null;
  }

  /** The last place that the table knows. */
  getMaxRank({ rank }: RankRewards): number {
    return Math.max(0, ...rank.map(({ start = 0, end = 0 }) => Math.max(start, end)));
  }

  private ownRow(type: new () => CmnRankRewItem): CmnRankRewItem {
    if (!this.own) {
      this.own = this.ui.gp.add(new type(), 1);
      Object.assign(this.own, { midX: 0, bottom: 14 });
    }
    return this.own;
  }
}
