/*
 * Answers the client's requests around the weekly matches for points: the season's state, matches,
 * rewards, purchases and rankings. The handlers reach that state through turn, directly or by way
 * of helpers, so a week that has ended is closed and a new day's counts are reset before points
 * are read. Taking a reward notes it in the same state and then calls look, which brings the red
 * tips up to date.
 */
import { WEEK } from '../../../src/framework/util/seconds';
import { drawReward, showRewards } from '../../bag/rewards';
import { spend } from '../../bag/spend';
import { tables } from '../../data';
import { serverName } from '../../people/guilds';
import { isMadeUp, personOf } from '../../people/people';
import { ranked, toldOf, toldOfOwn } from '../../people/ranks';
import { heroesOf } from '../../people/shown';
import type { Player } from '../../Player';
import { nextWeek } from '../../pve/days';
import { refuse } from '../../Refusal';
import { numberOf } from '../../role/role';
import { handlers } from '../../rules';
import { pointsAt } from '../arena/ladder';
import { powerOf } from '../arena/fights';
import { best } from './best';
import { attackOf, catchUp, findMatch, maySkip, skipMatch, startMatch } from './matches';
import { ownHeroes } from './players';
import { boxAt, gradesReady, isOpen, leftOf, look, placeOf, turn } from './season';
import { peakTimes } from '../skypeak/season';

const LISTED = 100;

const Code = { TOO_FEW: 4903, NO_BOX: 4904, NO_GRADE: 4905, NO_MORE: 4906 } as const;

const opened = (player: Player) => (isOpen(player) ? turn(player) : refuse(203));

/** The best of all servers, the player among them. */
export function rankingOf(player: Player) {
  // turn has to come first: at the end of a week it halves the points above START, and placeOf
  // reads those points. A place of 0 means that he has none yet.
  const own = turn(player), { point } = own, rank = placeOf(own);
  const me = { ...toldOfOwn(player), score: powerOf(player, attackOf(player)), server_id: 1, srvname: serverName(1), point, rank };
  const others = best().map((person, i) => {
    return { ...toldOf(person), server_id: person.serverId, srvname: serverName(person.serverId), point: pointsAt(i + 1), rank: 0 };
  });
  // Without a place the player stays out of the list, but own still carries his row. The cut comes
  // after the sorting, so he can also fall behind the last listed row.
  return { ranks: ranked(me.rank ? [me, ...others] : others, (one) => one.point).slice(0, LISTED), own: me };
}

export default handlers({
  enters(player) {
    look(player);
    catchUp(player);
  },
  everyMinute: look,
  grows: look,

  1367: ({ world }) => {
    const { stime, etime } = peakTimes(world), end = nextWeek(world);
    return { txStime: end - WEEK, txEtime: end, apexStime: stime, apexEtime: etime };
  },

  1376(player) {
    const own = opened(player), { point, bought, count: batCount, skip, boxes } = own;
    return { point, rank: placeOf(own), left: leftOf(own), bought, batCount, skip: skip ? 1 : 0, etime: nextWeek(player.world), boxes };
  },

  1369(player) {
    opened(player);
    return findMatch(player);
  },
  1372: startMatch,
  2318: skipMatch,

  2319(player, { skip }) {
    // Only switching it on needs enough matches in this season; switching it off is always
    // allowed.
    if (skip && !maySkip(player)) refuse(Code.TOO_FEW);
    player.state.choose.skip = !!skip;
    return { skip };
  },

  1370: (player) => ({ records: turn(player).records }),
  1371: rankingOf,

  1375(player) {
    const { best, grades: taken } = turn(player);
    return { best, taken };
  },
  1363(player, { grade }) {
    // A grade counts by the best points ever, which the end of a season leaves alone, as it does
    // the grades taken. So each reward comes once, and a repeated request is refused here before
    // anything is drawn.
    const own = turn(player), { RewardNo } = gradesReady(own).find((one) => one.grade === grade) ?? refuse(Code.NO_GRADE);
    own.grades.push(grade);
    showRewards(player, drawReward(RewardNo));
    look(player);
    return { taken: own.grades };
  },

  1362(player, { count }) {
    // Prices go by how many were bought today: with 2 bought and a count of 3, the entries at 2, 3
    // and 4 are due. Near the end of the list the slice comes out shorter than count, and the
    // whole purchase is refused.
    const own = opened(player), costs = tables.TXRankingCnf.BuyPrice.slice(own.bought, own.bought + count);
    if (count < 1 || costs.length < count) refuse(Code.NO_MORE);
    spend(player, costs.map((cost) => ({ tagtype: 'realyuanbao', count: cost })));
    own.bought += count;
    return { left: leftOf(own), bought: own.bought };
  },

  2306(player, { times }) {
    const own = turn(player), { RewardNo } = boxAt(own, times) ?? refuse(Code.NO_BOX);
    own.boxes.push(times);
    showRewards(player, drawReward(RewardNo));
    look(player);
    return { boxes: own.boxes };
  },

  1432({ world }, { uid }) {
    const player = isMadeUp(uid) ? undefined : (world.role(uid) ?? refuse(104));
    if (player) {
      const { texts } = player.state.role;
      return { heros: ownHeroes(player, attackOf(player)), photo: `${numberOf(player, 'Photo')}`, name: texts.Name ?? '', frame: numberOf(player, 'HeadFrame') };
    }
    const person = personOf(uid), { fighters } = person.lineup;
    // The place comes from the line-up, joined by hero number; a hero who is not in it is given
    // place 1.
    const heros = heroesOf(person).map((hero) => ({ ...hero, Pos: fighters.find(({ no }) => no === hero.HeroNo)?.pos ?? 1 }));
    return { heros, photo: `${person.photo}`, name: person.name, frame: person.headFrame };
  },
});
