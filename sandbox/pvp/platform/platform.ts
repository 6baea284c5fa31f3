/*
 * Answers the client's messages about the platform league by number, and keeps the league going
 * when a player enters, at every minute and as he grows. Several handlers begin with `opened`, so
 * an ended season is paid and the day's counts are fresh before `player.state.league` is read or
 * changed. Taking rewards and buying challenges end with `look`, which lights the red tips from
 * the state just written.
 */
import type { sent } from '../../../build/types/messages';
import { drawReward, showRewards } from '../../bag/rewards';
import { spend } from '../../bag/spend';
import { tables } from '../../data';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { challenge, checkOpen, Code, countsOf, defend, displayRival, maySkip, tellResult, toldRivals } from './fights';
import { collect, fightsOf, likeFight } from './matches';
import { bestOf, like, rankingOf, rowsFrom, toldTiers } from './rankings';
import { follow, isThere, look, tierOf, tiersReady, toldMain, turn } from './season';

/** By then a client that has come back shows its screen again. */
const BACK_MS = 3000;

const opened = (player: Player) => (isThere(player) ? turn(player) : refuse(203));

/** Where the player stands, and who is with him. What others have done to his cups is told once. */
function tierInfo(player: Player): sent.platform_league.S2c_GetTierInfo {
  // `seen` is read out before it is overwritten: with 790 seen and 770 cups, `o_get_cnt` 790 goes
  // out now and is absent next time if the cups stay.
  const own = opened(player);
  defend(player);
  const { cups, seen, shown } = own;
  own.seen = cups;
  look(player);
  return {
    s_tier_no: tierOf(cups), s_get_cnt: cups, ...(seen !== cups && { o_get_cnt: seen }), ...(shown && { co_tier_no: shown }),
    tier_info: toldTiers(player), ...countsOf(own),
  };
}

export default handlers({
  enters(player) {
    look(player);
    follow(player);
    if (player.state.league.unseen) player.world.clock.after(BACK_MS, () => player.world.change(() => tellResult(player)));
  },
  everyMinute(player) {
    look(player);
    follow(player);
  },
  grows: look,

  2795: toldMain,
  2761: tierInfo,

  // A new season sets `shown` back to 0, and `tierInfo` then leaves `co_tier_no` out until this is
  // called again.
  2811(player) {
    const own = opened(player);
    defend(player);
    own.shown = tierOf(own.cups);
    return { co_tier_no: own.shown };
  },

  2764: (player, { tier_no }) => ({ tier_no, rank_role: bestOf(player, tier_no) ?? refuse(Code.NOBODY) }),

  // With `best` in tier 3 and tier 1 taken, this pays 2 and 3. Marking them as taken also keeps
  // `payOff` from mailing them at the season's end.
  2766(player) {
    const own = opened(player), tier_nos = tiersReady(own);
    if (!tier_nos.length) refuse(Code.NO_REWARD);
    own.taken.push(...tier_nos);
    showRewards(player, tier_nos.flatMap((no) => drawReward(tables.PlatformLeagueTier[no]!.ReachReward)));
    look(player);
    return { tier_nos };
  },

  2783: (player, { start_cnt, end_cnt }) => ({ rank_role: rowsFrom(player, start_cnt, end_cnt) }),

  2767(player, { match_type }) {
    opened(player);
    return toldRivals(player, match_type === 1);
  },

  2762: (player, { uid }) => displayRival(player, uid),
  2788: challenge,

  // Prices rise by row: with 2 bought, 3 more cost rows 3 to 5, and too few rows left means a
  // refusal. Zero needs its own check, as an empty slice would pass the length test.
  2818(player, { add_cnt }) {
    const own = opened(player), prices = Object.values(tables.PlatformLeagueYuanBaoCnt).slice(own.bought, own.bought + add_cnt);
    checkOpen(player);
    if (add_cnt < 1 || prices.length < add_cnt) refuse(Code.NOT_SOLD);
    spend(player, prices.map(({ NeedCnt }) => ({ tagtype: 'realyuanbao', count: NeedCnt })));
    own.bought += add_cnt;
    player.push(2810, countsOf(own));
    look(player);
    return { buy_cnt: own.bought };
  },

  // Only switching on has a condition; switching off goes through at any time.
  2819(player, { skip_state }) {
    const own = opened(player);
    if (skip_state && !maySkip(own)) refuse(Code.TOO_FEW);
    own.skips = !!skip_state;
    return { skip_state: own.skips ? 1 : 0 };
  },

  2789(player) {
    opened(player);
    defend(player);
    return { recored_info: player.state.league.records };
  },

  2772: (player) => rankingOf(player, 2),
  2773: (player) => rankingOf(player, 1),
  // Without a kind, those who hold a place are left out, except the player himself.
  2796: (player) => rankingOf(player),
  2809: like,

  2784: (player, { get_type, rank_type }) => ({ tier_match: fightsOf(player, get_type, rank_type) }),
  2815: (player, { index_id }) => likeFight(player, index_id),
  2806: (player, { index_id, set_type }) => collect(player, index_id, set_type === 1),
});
