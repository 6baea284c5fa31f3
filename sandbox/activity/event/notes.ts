/*
 * Turns the player's deeds into experience and gives a reward for each page that it fills. The
 * experience is not stored but worked out from the deed counts whenever it is needed; the record
 * keeps only the numbers of taken pages. `ready` decides for the red mark, the claim and the final
 * payout alike.
 */
import { drawReward, showRewards } from '../../bag/rewards';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import type { Deed } from '../../welfare/tasks';
import { Activity } from '../Activity';
import { noneTaken } from '../amounts';
import { doneSince, type TabRow } from '../theme';

/** What fills the notebook, and how much of a page. */
const lines: Partial<Record<Deed, number>> = { win: 2, draw: 2, hook: 5, bounty: 3, shop: 2 };
/** When its pages are full. */
const pages = [50, 150, 300, 500, 750, 1050, 1400, 1800];
const rewardOf = (page: number) => drawReward(12459 + page);

/**
 * Takes the counter as a function, so that `expOf` and `owed` share the same weights. Ten wins and
 * four hooks make 10 * 2 + 4 * 5 = 40.
 */
const sum = (done: (deed: Deed) => number) =>
  Object.entries(lines).reduce((all, [deed, count]) => all + count * done(deed as Deed), 0);
const expOf = (player: Player, tab: TabRow) => sum((deed) => doneSince(player, tab, deed));
/**
 * Pages are numbered from 1, not from 0: 320 experience with page 1 taken gives [2, 3].
 */
const ready = (exp: number, taken: readonly number[]) => pages.flatMap((need, i) => (exp >= need && !taken.includes(i + 1) ? [i + 1] : []));

const pageTold = (page: number, taken: readonly number[]) =>
  ({ grade: page, need: pages[page - 1]!, taked: Number(taken.includes(page)), rinfo: rewardOf(page) });

/** What the player does fills a notebook. */
export const notes = new Activity({
  kind: 128, places: { feast: 16 }, name: '掌门手记', help: 4778, image: 'event_notes', own: noneTaken,
  reds: { 35015: (player, { taken }, tab) => ready(expOf(player, tab), taken).length > 0 },
  tell: (player, { taken }, tab) => ({ curExp: expOf(player, tab), gradeList: pages.map((_, i) => pageTold(i + 1, taken)) }),
  owed: (_, { taken }, done) => ready(sum(done), taken).flatMap(rewardOf),
});

export default handlers({
  1278: notes.answer,

  1279(player, { grade, ...question }) {
    const { tab, own: { taken } } = notes.asked(player, question);
    if (!ready(expOf(player, tab), taken).includes(grade)) refuse(5200);
    taken.push(grade);
    showRewards(player, rewardOf(grade));
    notes.light(player);
    return { gardeInfo: pageTold(grade, taken) };
  },

  does(player, deed) {
    // A deed without a weight fills nothing, so the tabs are not even looked up for it.
    const [tab] = lines[deed] ? notes.tabs(player) : [];
    if (!tab) return;
    player.push(1283, { curExp: expOf(player, tab) });
    notes.light(player);
  },
});
