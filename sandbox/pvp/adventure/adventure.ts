/*
 * Answers the messages of the adventure arena of all servers: its state, its challenges, bought
 * tries and top list. The handlers keep little themselves; they bring the player's state up to
 * date through `turn`, directly or by way of the functions they call, and then read or change it.
 * A challenge can be watched (293) or fought out at once (4842), and both take their foe from
 * `adventureFoe`, which checks and counts it.
 */
import type { sent } from '../../../build/types/messages';
import { display } from '../../battle/battles';
import { fights } from '../../battle/modes';
import { fightOut } from '../../battle/skipped';
import { tables } from '../../data';
import { serverName } from '../../people/guilds';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { numberOf, pay } from '../../role/role';
import { handlers } from '../../rules';
import { powerOf } from '../arena/fights';
import { adventureFoe, defend, findRivals } from './fights';
import { holderOf } from './ladder';
import { ADVENTURE, attackOf, defenceOf, isThere, runs, turn } from './season';
import { toldMain, toldState } from './told';

const LISTED = 100;

/**
 * `defend` calls `turn` first, so this also pays days and closes a season for a player who does
 * not open the arena.
 */
function look(player: Player) {
  if (isThere(player)) defend(player);
}

function toldTop(player: Player, rank: number): sent.cadvarena.TopRank {
  const person = holderOf(player, rank);
  if (person) {
    const { uid, name, serverId, grade, photo, headFrame, power, guild } = person;
    return {
      rank, uid, name, server_name: serverName(serverId), server_id: serverId, grade, photo: `${photo}`, headframe: headFrame, score: power,
      ...(guild && { club_name: guild.name }),
    };
  }
  // `holderOf` finds nobody just at the player's own place, so this row is made from his own
  // state, with the strength of his defence.
  const { texts } = player.state.role, of = (key: string) => numberOf(player, key);
  return {
    rank, uid: of('Uid'), name: texts.Name ?? '', server_name: serverName(1), server_id: 1, grade: of('Grade'), photo: `${of('Photo')}`,
    headframe: of('HeadFrame'), score: powerOf(player, defenceOf(player)), ...(texts.ClubName && { club_name: texts.ClubName }),
  };
}

export const battles = fights({ [ADVENTURE]: { foe: (player) => adventureFoe(player) } });

export default handlers({
  enters: look,
  everyMinute: look,

  4840: toldState,

  4841(player) {
    if (!isThere(player)) refuse(3);
    // The defence comes first, as it can cost him his place; the rivals must be drawn around the
    // place that he has afterwards.
    defend(player);
    findRivals(player);
    return toldMain(player);
  },

  /** Whom he has chosen he fights, also if a new day has brought him others to choose from. */
  293: (player, { t_uid }) => display(player, ADVENTURE, adventureFoe(player, t_uid), []),

  4842(player, { t_uid }) {
    const answer = fightOut(player, display(player, ADVENTURE, adventureFoe(player, t_uid), [], attackOf(player)));
    player.push(722, { battle_type: ADVENTURE, ...answer });
    return {};
  },

  4843(player, { count }) {
    // `turn` sets `bought` back on a new day, so the limit below counts today's purchases only.
    const own = turn(player), { BuyCount, BuyPrice } = tables.CrossAdvArenaBaseData;
    if (!runs(player.world)) refuse(4860);
    // With a limit of 5 and 3 bought, 2 more pass and 3 are refused. Fractions and counts below 1
    // are refused before the price is worked out.
    if (!Number.isInteger(count) || count < 1 || count > BuyCount - own.bought) refuse(4864);
    pay(player, 'RealYuanBao', count * BuyPrice);
    own.bought += count;
    return toldMain(player);
  },

  4844(player, { is_skip }) {
    turn(player).skips = is_skip === 1;
    return { is_skip: is_skip === 1 ? 1 : 0 };
  },

  296: (player) => ({ rank: turn(player).rank }),

  /** Between two seasons nobody has a place. */
  308(player) {
    // Called for its effect: a season that is over is closed, and its changed places are
    // forgotten, before the list is read.
    turn(player);
    return { top: runs(player.world) ? Array.from({ length: LISTED }, (_, i) => toldTop(player, i + 1)) : [] };
  },
});
