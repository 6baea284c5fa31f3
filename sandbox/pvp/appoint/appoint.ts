/*
 * Answers the messages about matches by appointment: inviting rivals, answering them, reading the
 * lists of matches and drawing lots. What is due by the clock happens in `turn`, and `look` then
 * sets the red tips and the count of coming fights from the result. So a handler that changes
 * something calls `turn` before and `look` after. `follow` does both each minute and also brings a
 * newly published hall list.
 */
import { drawReward, payOut, showRewards } from '../../bag/rewards';
import { tables } from '../../data';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { setNumber } from '../../role/role';
import { handlers, sells } from '../../rules';
import { answer, Code, invitationsOf, invite, look, publishedDay, rivalsOf, THINKS_MS, toldInvitation, turn } from './invitations';
import { keep, lastMatchOf, like, List, matchesIn, rankingOf } from './matches';

const PACK = 3134;
const TODAY = 1;
/** Where the client keeps whether a line-up is taken without a question, by whose it is. */
const SKIPS: Readonly<Record<number, string>> = { 1: 'LaunchLaunchSkipState', 2: 'LaunchAcceptSkipState' };

/**
 * The published day of the hall list that the player was last sent; no entry until he asks for
 * that list. It is not part of his state.
 */
const seenDay = new WeakMap<Player, number>();

function follow(player: Player) {
  turn(player);
  look(player);
  const day = publishedDay(player.world), seen = seenDay.get(player);
  // Matches are shown at eight in the evening. Who opened the hall on Tuesday at seven has Monday
  // noted; the first call after eight finds Tuesday and sends the new list once.
  if (seen === undefined || seen === day) return;
  seenDay.set(player, day);
  player.push(2786, { get_type: List.HALL, hall_info: matchesIn(player, List.HALL) });
}

export const pack = sells({ [PACK]: (player) => payOut(player, drawReward(tables.LaunchBattleBase.BuyRewardNo)) });

export default handlers({
  enters(player) {
    // A new visit starts without a noted day, so nothing is pushed until he opens the hall again.
    seenDay.delete(player);
    follow(player);
  },
  everyMinute: follow,

  2814(player) {
    const { sent, lots } = turn(player);
    look(player);
    return { fight_cnt: sent, lottery_cnt: lots };
  },

  2823(player, { set_type, skip_state }) {
    // A `set_type` other than 1 or 2 has no key and is refused before anything is stored.
    setNumber(player, SKIPS[set_type] ?? refuse(203), skip_state ? 1 : 0);
    return {};
  },

  2792(player) {
    player.push(2813, { role_info: rivalsOf(player) });
    return {};
  },

  2794(player, { uid, launch_type }) {
    const { visit, world } = player;
    invite(player, uid, launch_type);
    // After these ten seconds `turn` finds the invitation due and decides it. If the visit has
    // changed, nothing is done here, and the answer waits for the next `turn`.
    world.clock.after(THINKS_MS, () => player.visit === visit && world.change(() => follow(player)));
    return { fight_cnt: player.state.appoint.sent };
  },

  2763: (player, { index_id, set_type }) => ({ record_info: toldInvitation(player, answer(player, index_id, set_type === 1)) }),

  2790(player, { get_type }) {
    const own = turn(player);
    // Only the list of the last days clears the news, and it does so before `look`, which then
    // puts out the red tip.
    if (get_type !== TODAY) own.isNews = false;
    look(player);
    player.push(2803, { get_type, record_info: invitationsOf(player, get_type === TODAY).map((one) => toldInvitation(player, one)) });
    return { get_type };
  },

  2782(player, { get_type }) {
    if (get_type === List.HALL) seenDay.set(player, publishedDay(player.world));
    player.push(2786, { get_type, hall_info: matchesIn(player, get_type) });
    return { get_type };
  },

  2804(player, { index_id, uid }) {
    like(player, index_id, uid);
    return { index_id, uid };
  },

  2779(player, { index_id, set_type }) {
    keep(player, index_id, set_type === 1);
    return { index_id, set_type };
  },

  2774(player) {
    // `turn` may fight matches that are due, and each gives a lot, so the check must come after
    // it.
    const own = turn(player);
    if (own.lots <= 0) refuse(Code.NO_LOT);
    own.lots--;
    showRewards(player, drawReward(tables.LaunchBattleBase.LotteryReward));
    look(player);
    return { lottery_cnt: own.lots };
  },

  2787: (player, { rank_type }) => rankingOf(player, rank_type),
  2775: (player, { uid }) => lastMatchOf(player, uid),
});
