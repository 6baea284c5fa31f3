/*
 * Answers the client's requests for the ladder: showing it, challenges, bought attempts and
 * records. Requests for the ladder and for the records run defend first, so attacks due since the
 * last look are settled before places are told.
 */
import { spend } from '../../bag/spend';
import { tables } from '../../data';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { isThere, runs } from '../platform/season';
import { challenge, Code, defend, displayAt, look } from './fights';
import { climbOf, endOf, ladderOf, leftOf, rankingOf, soldToday } from './ladder';

export default handlers({
  enters: (player) => isThere(player) && look(player),
  everyMinute: (player) => isThere(player) && look(player),
  grows: (player) => isThere(player) && look(player),

  2751() {},
  2752() {},
  2756: (player) => ({ etime: endOf(player) }),

  2745(player) {
    defend(player);
    look(player);
    return ladderOf(player);
  },
  2749: (player) => ladderOf(player, true),

  2746(player, { rank }) {
    // Who asks for another battle has got the last one.
    climbOf(player).last = undefined;
    return displayAt(player, rank);
  },
  2753: challenge,

  2754(player, { cnt }) {
    // With 1 bought and a cnt of 2, the second and third prices are due. Both the day's quota and
    // the length of the price list limit a purchase.
    const own = climbOf(player), prices = Object.values(tables.PlatformLeagueYuanBaoCnt).slice(own.bought, own.bought + cnt);
    if (!runs(player.world)) refuse(Code.CLOSED);
    if (cnt < 1 || own.bought + cnt > soldToday(player) || prices.length < cnt) refuse(Code.NOT_SOLD);
    spend(player, prices.map(({ NeedCnt }) => ({ tagtype: 'realyuanbao', count: NeedCnt })));
    own.bought += cnt;
    look(player);
    return { buy_cnt: own.bought, battle_cnt: leftOf(own) };
  },

  2747: rankingOf,
  2748(player) {
    defend(player);
    // This must follow defend, which may set the mark again for a place lost just now.
    climbOf(player).isBeaten = false;
    look(player);
    return { records: player.state.cloudTop.records };
  },
});
