/*
 * Answers the requests of a hall where up to six of the best of the last two seasons can be seen
 * and liked, and where the player picks which of his collected cards to show. `membersOf` builds
 * the rows for the season view, the summed list and the check of a like. The player's likes belong
 * to the latest season only, so they are read through `likedOf`, which empties them once another
 * season is the latest.
 */
import type { sent } from '../../../build/types/messages';
import { drawReward, showRewards } from '../../bag/rewards';
import { tables } from '../../data';
import { dayOf } from '../../login/calendar';
import { showRedTip } from '../../main/redTips';
import { isMadeUp } from '../../people/people';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { slice } from '../../slice';
import { heroesWith } from '../peak/matches';
import { bestOf, formationsOf, isOpen, told, uidOf } from '../peak/own';
import { sayingOf } from '../peak/set';
import { lastSeason, lengthOf } from '../peak/times';
import { NEW_CARD, numberOfSeason, startOfSeason } from './cards';

type Member = sent.cpfleaguechampion.MatchPlayer;

declare module '../../slice' {
  interface State {
    /** The season whose best he has liked, and their places. */
    fameHall: { season: number; liked: number[] };
  }
}

export const fameHall = slice('fameHall', () => ({ season: 0, liked: [] }));

const Code = { NO_LIKE: 5185, NO_SEASON: 5186, NO_CARD: 5187 } as const;
const LIKES = 41201;
const LIKED = 11730;
const PLACES = 6;
const SEASONS = 2;

const { LikePeriod, LikeCount } = tables.LeagueChampionCnf;

const latest = ({ world }: Player) => numberOfSeason(world, lastSeason(world));
/**
 * Newest first and without numbers below 1: when the latest is 5 this gives [5, 4], when it is 1
 * just [1].
 */
const seasonsOf = (player: Player) => Array.from({ length: SEASONS }, (_, i) => latest(player) - i).filter((no) => no > 0);
const endOf = ({ world }: Player, no: number) => startOfSeason(world, no) + lengthOf();

/** The places that the player has liked since the last season has ended. */
function likedOf(player: Player): number[] {
  const own = player.state.fameHall, season = latest(player);
  if (own.season !== season) Object.assign(own, { season, liked: [] });
  return own.liked;
}

/** For some days from the midnight after a season on. */
function mayLike(player: Player): boolean {
  // Counted in whole days: the day of the end itself gives 0 and is still too early, 1 opens the
  // liking, and LikePeriod is the last day that counts.
  const since = dayOf(player.world) - dayOf({ now: endOf(player, latest(player)) });
  return since > 0 && since <= LikePeriod;
}

/** The best of a season, with how often they were liked. */
function membersOf(player: Player, no: number): Member[] {
  const liked = no === latest(player) ? likedOf(player) : [];
  return bestOf(player, startOfSeason(player.world, no), PLACES).map((one) => {
    // The base depends on uid and season alone, so it is the same on each call and needs no
    // storing: uid 1 in season 1 has 40 + 7950 % 160 = 150 likes, and 151 once the player has
    // liked that place.
    return { ...one, likes: 40 + ((one.uid * 7919 + no * 31) % 160) + Number(liked.includes(one.rank!)) };
  });
}

function light(player: Player) {
  if (isOpen(player)) showRedTip(player, LIKES, mayLike(player) && likedOf(player).length < LikeCount);
}

const collected = ({ state: { collection: { cards, shown } }, world: { now } }: Player): sent.cpfleaguechampion_hof.S2c_collect_ui => {
  // A negative time is an offset from now. It is made absolute in the stored card itself, so -WEEK
  // becomes a week ago once and later calls leave it alone.
  for (const card of cards) if (card.time < 0) Object.assign(card, { time: now + card.time, stime: now + card.stime });
  const show = shown && cards.find(({ item_no, season_no }) => item_no === shown[0] && season_no === shown[1]);
  return { cinfo: cards, ...(show && { show }) };
};

export default handlers({
  enters: light,
  everyMinute: light,

  2707(player, { season_no: wanted }) {
    const seasons = seasonsOf(player), season_no = wanted || latest(player);
    if (!seasons.includes(season_no)) refuse(Code.NO_SEASON);
    const rinfo = membersOf(player, season_no).map((one) => {
      return { ...one, ...sayingOf(player, one.uid), formation: formationsOf(player, one.uid) };
    });
    return { season_no, seasons, rinfo, liked: likedOf(player), etime: endOf(player, season_no) };
  },

  2710(player, { uid, hero_no }) {
    const { name, photo, frame } = isMadeUp(uid) || uid === uidOf(player) ? told(player, uid) : refuse(Code.NO_SEASON);
    return { hero: heroesWith(player, uid, hero_no), name, photo, frame };
  },

  4990(player, { rank }) {
    // `liked` is the list in the state itself, so the push below is what saves the like.
    const liked = likedOf(player), isThere = membersOf(player, latest(player)).some((one) => one.rank === rank);
    if (!isThere || !mayLike(player) || liked.length >= LikeCount || liked.includes(rank)) refuse(Code.NO_LIKE);
    liked.push(rank);
    showRewards(player, drawReward(LIKED), 0);
    light(player);
    return { liked };
  },

  /** Who was liked in several seasons has the likes of all of them. */
  4991(player) {
    const members = new Map<number, Member>();
    for (const one of seasonsOf(player).flatMap((no) => membersOf(player, no))) {
      // Seasons come newest first, so who is in both keeps the fields of the older one with the
      // likes added up: 150 and 90 make 240. The old rank is replaced after sorting.
      members.set(one.uid, { ...one, likes: one.likes! + (members.get(one.uid)?.likes ?? 0) });
    }
    const list = [...members.values()].sort((a, b) => b.likes! - a.likes!).map((one, i) => ({ ...one, rank: i + 1 }));
    return { list, myRank: list.find(({ uid }) => uid === uidOf(player)) ?? { ...told(player, uidOf(player)), rank: 0, likes: 0 } };
  },

  2708(player) {
    showRedTip(player, NEW_CARD, false);
    return collected(player);
  },

  2709(player, { item_no, season_no }) {
    const { collection: own } = player.state;
    // An item number of 0 skips this check, as it only takes the shown card away.
    if (item_no && !own.cards.some((card) => card.item_no === item_no && card.season_no === season_no)) refuse(Code.NO_CARD);
    own.shown = item_no ? [item_no, season_no] : undefined;
    return collected(player);
  },
});
