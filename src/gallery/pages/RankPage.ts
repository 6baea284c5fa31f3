/*
 * Fills a ranking, a list of replays and a table of rewards from players computed out of their
 * rank alone. The ranking and the replays start from the same rows, and only the ranking goes
 * through CmnRankHelper first. The box tabs choose which place the player holds, and showOwn then
 * redraws both the player's own row and the rewards for it.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { ArenaRankItem } from '../../ui/rank/ArenaRankItem';
import { CmnRankHelper } from '../../ui/rank/CmnRankHelper';
import { TopOtherRankItem } from '../../ui/rank/TopOtherRankItem';
import { Page } from './Page';
import { room, sheet } from './sheet';

/** Places of the player that look different. */
const PLACES = [1, 57, 0];
const COUNT = 100;
const NAMES = ['云中客', '青衣剑客', 'Mr.Fox', '山中魔将的第一百个徒弟', '小满', '赤焰刀王'];
const listRoom = { left: 0, right: 0, top: 70, bottom: 130 } as const;

const skin = {
  paper: {
    ...sheet, parts: {
      tabs: { is: 'Tabs', items: '排名|录像|奖励' },
      places: { is: 'BoxTabs', midX: 0, top: 76, items: '第1名|第57名|未上榜' },
      tab0: {
        is: 'Group', ...room, parts: {
          box: { is: 'ListBox', ...listRoom, parts: { list: { is: 'List', rowClass: 'ArenaRankItem', column: { gap: 10 } } } },
          own: { is: 'ArenaRankItem', bottom: 4 },
        },
      },
      tab1: {
        is: 'Group', ...room, parts: {
          replayBox: { is: 'ListBox', ...listRoom, bottom: 0, parts: { replays: { is: 'List', column: { gap: 10 } } } },
        },
      },
      tab2: { is: 'Group', ...room, parts: { rewards: { is: 'CmnRankRewView', left: 0, right: 0, top: 70, bottom: 0 } } },
    },
  },
} satisfies Parts;

/**
 * Everything follows from the rank, so the same rank gives the same player: rank 1 has uid 101 and
 * score 9,728,700. Rank 0 works too, which the unranked case needs.
 */
const player = (rank: number) => ({
  rank, uid: rank + 100, name: NAMES[rank % NAMES.length]!, photo: Object.keys(Conf.HeroData)[rank % 20]!, headframe: 1 + (rank % 3),
  grade: 120 - (rank % 90), server_id: 1 + (rank % 9), score: 9_800_000 - rank * 71_300, integral: 3200 - rank * 17,
});

/** Rankings and what their places get. */
export class RankPage extends Page<typeof skin> {
  static override skin = skin;

  protected override addEvents(): void {
    super.addEvents();
    const { list, replays, places } = this.ui;
    // Rank 5 is left out on purpose of the 100, so 99 rows remain and disposeDiscontinuity has a
    // gap to deal with.
    const rows = Array.from({ length: COUNT }, (_, i) => player(i + 1)).filter(({ rank }) => rank !== 5);
    list.rowClass = ArenaRankItem;
    list.rows.replaceAll(CmnRankHelper.disposeDiscontinuity(rows, COUNT).rank);
    replays.rowClass = TopOtherRankItem;
    // The server prefix goes onto a copy, so the row's own data keeps the plain name and a second
    // filling does not add it twice.
    replays.onRowFilled = (_, row) => (row as TopOtherRankItem).setPlayerInfo({ ...row.data, name: `s7.${row.data.name}` });
    replays.rows.replaceAll(rows);
    this.addEUIEvent(places, 'selected', ({ data }) => this.showOwn(PLACES[data]!));
    this.showOwn(1);
  }

  private showOwn(rank: number) {
    // The rank has to be one of PLACES, since indexOf gives -1 for others.
    this.ui.places.selectedIndex = PLACES.indexOf(rank);
    this.ui.own.data = CmnRankHelper.getItem({ ...player(rank), name: '云中客' }, true);
    // One-number entries leave end undefined: [4] becomes start 4 without an end. The reward ids
    // alternate between 1 and 2.
    const table = [[1], [2, 3], [4], [5, 10], [11, 50], [51, 100]].map(([start, end], i) => ({ start, end, rewId: 1 + (i % 2) }));
    this.ui.rewards.setData({ rank: table, self: { start: rank, isSelf: true } });
  }
}
