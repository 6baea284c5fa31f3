/*
 * Answers the messages of the arena with three teams: its main screen, the teams of a rival,
 * challenges, the hidden team, records and ranking. Most handlers pass through opened, which
 * refuses a player without the function and otherwise lets turn settle the season and the day. The
 * fights themselves and the telling of results are left to the functions of fights, and the
 * answers are then built from the state that those have changed.
 */
import type { sent } from '../../../build/types/messages';
import { ATTACK, DEFENCE } from '../../../src/battle/sim/fightTypes';
import { display } from '../../battle/battles';
import { fights } from '../../battle/modes';
import { serverName } from '../../people/guilds';
import { personOf, strongest } from '../../people/people';
import { ranked, toldOf, toldOfOwn } from '../../people/ranks';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { pointsAt } from '../arena/ladder';
import {
  challenge, defend, findRivals, foeOf, hiddenOf, lineupsOf, powerIn, powerWith, rivalOf, TEAMS, tellResult, toldRole,
} from './fights';
import { isOpen, leftOf, placeOf, timesOf, turn } from './season';

const LISTED = 100;
const SEED = 1317;
/** By then a client that has come back shows its screen again. */
const BACK_MS = 3000;
const WRONG_HIDE = 4939;

const opened = (player: Player) => (isOpen(player) ? turn(player) : refuse(203));

function main(player: Player): sent.star_arena.S2c_main_ui {
  const own = opened(player), { lineups } = player.state;
  // The list is empty before the first visit and after a season has ended, as endSeason clears it;
  // a challenge draws a new one by itself.
  if (!own.rivals.length) findRivals(player, own);
  return {
    ...timesOf(player), rank: placeOf(own), point: own.point, left: leftOf(own), hide: own.hide,
    sides: [ATTACK, DEFENCE].filter((side) => TEAMS.some((type) => lineups[`${type}_${side}`]?.owarlist.length)),
    rivals: own.rivals.map(({ uid, point }) => {
      const person = personOf(uid);
      return { role: toldRole(person), score: powerWith(person), point, hide: hiddenOf(person) };
    }),
  };
}

/** Both sides of each battle, but for what the rival hides. */
function displays(player: Player, uid: string): sent.battle.S2c_display[] {
  const person = personOf(rivalOf(player, uid).uid), own = lineupsOf(player, ATTACK);
  return TEAMS.map((type, team) => {
    // They are only shown: the battles are opened when they begin.
    const shown = display(player, type, { ...foeOf(person, team), begins: () => refuse(9005) }, [], own[team]);
    // Hidden teams are counted from 1 and team from 0. For a uid of 10, hiddenOf gives 1 + 10 % 3
    // = 2, so the second team goes out without its enemy lists and score.
    if (!hiddenOf(person).includes(team + 1)) return shown;
    return { ...shown, ewarlist: [], eelflist: [], emagiclist: [], tscore: 0, emy_assist: undefined };
  });
}

function ranks(player: Player): sent.star_arena.S2c_rank {
  const own = opened(player), rank = placeOf(own), row = (server_id: number) => ({ server_id, srvname: serverName(server_id), rank: 0 });
  const me = { ...toldOfOwn(player), ...row(1), score: powerIn(player, ATTACK), point: own.point, rank };
  const others = strongest(LISTED, SEED).map((person, i) => {
    return { ...toldOf(person), ...row(person.serverId), score: powerWith(person), point: pointsAt(i + 1) };
  });
  // A player without a place is left out of the list but still gets his own row, with rank 0. One
  // with a place can also drop out when the list is cut to LISTED.
  return { ranks: ranked(rank ? [me, ...others] : others, ({ point }) => point).slice(0, LISTED), own: me };
}

export const battles = fights({ [TEAMS[0]]: { teams: TEAMS }, 89: { teams: [89, 90, 91] } });

export default handlers({
  enters(player) {
    if (player.state.starArena.unseen) player.world.clock.after(BACK_MS, () => tellResult(player));
  },
  everyMinute: (player) => void (isOpen(player) && defend(player)),

  4860(player) {
    opened(player);
    // Comes before main, so that the points and the place told already include the latest attempts
    // on the defence.
    defend(player);
    return main(player);
  },
  4861: (player, { uid }) => ({ uid, teams: displays(player, uid) }),
  4862(player, { uid }) {
    opened(player);
    challenge(player, uid);
    return main(player);
  },
  4863(player, { hide = [] }) {
    // Exactly one team has to be hidden, by its number from 1 to 3. A 0 looks up TEAMS[-1] and a 4
    // looks up TEAMS[3]; both are undefined and refused, as is a missing list.
    if (hide.length !== 1 || !TEAMS[hide[0]! - 1]) refuse(WRONG_HIDE);
    opened(player).hide = [...hide];
    return { hide };
  },
  4864: (player) => ({ recored_info: opened(player).records }),
  4865: ranks,
});
