import type { sent } from '../../../build/types/messages';
import { drawReward } from '../../bag/rewards';
import { display, find, startAgain } from '../../battle/battles';
import { against, alike, type Foe } from '../../battle/foes';
import { fights } from '../../battle/modes';
import { areApart, type Chosen } from '../../battle/own';
import { outcome, fought, watch } from '../../battle/watched';
import type { Player } from '../../Player';
import { ofToday } from '../../pve/days';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { slice } from '../../slice';
import type { World } from '../../World';
import { allGuilds, type Guild, isLegion, legionEmblem, legionName, memberOf, ofGuild, uidOf } from '../guilds';
import { needLegion } from '../legion/legion';
import { shipDays } from './calendars';

declare module '../guilds' {
  interface Parts {
    /** What the legion has done to the ships of this time: hits by part, and who has made how many. */
    ships: { round: number; hits: Record<string, number>; made: Record<number, number> };
  }
}

declare module '../../slice' {
  interface State {
    shipRaids: { day: number; used: number };
  }
}

export const shipRaids = slice('shipRaids', () => ({ day: 0, used: 0 }));

const TYPES = [146, 147, 148] as const;
const SHIPS = 3;
const PARTS = [1, 2, 3] as const;
/** So many hits sink a part; each team that wins makes one. */
const HITS = 6;
const RAIDS = 3;
const NEEDED = 2;
const POINTS = 10;
const WON = 11200;

const Code = { CLOSED: 5094, GONE: 5095, NONE_LEFT: 5096 } as const;

const begins = () => ({ round: 0, hits: {}, made: {} });
const partOf = ofGuild('ships', begins);

/** Whose ships come near: the legions that are about as good as this one. */
function rivalsOf(world: World, legion: Guild): Guild[] {
  const far = ({ cups }: Guild) => Math.abs(cups - legion.cups);
  return allGuilds(world).filter((guild) => guild !== legion && isLegion(world, guild)).sort((a, b) => far(a) - far(b)).slice(0, SHIPS);
}

/** New ships come each time. Who is no member any more has done nothing. */
function turn(world: World, legion: Guild) {
  const own = partOf(legion), { round } = shipDays.at(world);
  if (own.round !== round) Object.assign(own, begins(), { round });
  for (const uid of Object.keys(own.made).map(Number)) if (!memberOf(legion, uid)) delete own.made[uid];
  return own;
}

const keyOf = (shipId: number, equipId: number) => `${shipId}_${equipId}`;

function told(player: Player, legion: Guild): sent.legionwar.S2c_ships {
  const { world, state: { shipRaids } } = player, { hits, made } = turn(world, legion), { name, end } = shipDays.at(world);
  const isOpen = name === 'fight', { used } = ofToday(shipRaids, world, { used: 0 });
  return {
    is_open: isOpen ? 1 : 0, end_time: end, left_cnt: RAIDS - used, max_cnt: RAIDS,
    contribute: made[uidOf(player)] ?? 0, all_contribute: Object.values(made).reduce((sum, one) => sum + one, 0),
    ships: !isOpen ? [] : rivalsOf(world, legion).map((rival) => ({
      shipId: rival.id, name: legionName(rival), ...legionEmblem(rival),
      equips: PARTS.map((equipId) => ({ equipId, hp: HITS - (hits[keyOf(rival.id, equipId)] ?? 0), max_hp: HITS })),
    })),
  };
}

/** Who defends a part of a ship with one of its teams: the parts are held by better and better people. */
function shipFoe(player: Player, { shipId = 0, equipId = 1 }: { shipId?: number; equipId?: number } = {}, team = 0): Foe {
  const crew = alike(player, 97 * shipId + 1).slice(0, 9).sort((a, b) => a.power - b.power);
  return { ...against(crew[3 * (equipId - 1) + team] ?? crew[0]!), byServer: true, prize: drawReward(WON) };
}

export const battles = fights({ [TYPES[0]]: { asked: 2641, teams: TYPES, foe: shipFoe } });

/** The teams fight one after the other until it is decided; the player watches them. Answers how many have won. */
function fightOut(player: Player, place: { shipId: number; equipId: number }, teams: readonly Chosen[]): number {
  let wins = 0, losses = 0;
  for (const [i, chosen] of teams.entries()) {
    if (Math.max(wins, losses) >= NEEDED) break;
    const { fid } = startAgain(player, display(player, TYPES[i]!, shipFoe(player, place, i), [], chosen)), one = find(player, fid);
    if (fought(player, one).isWinA) wins++;
    else losses++;
    // What it brings is the player's at once.
    outcome(player, one);
    player.world.clock.after(0, () => watch(player, one));
  }
  return wins;
}

export default handlers({
  4205: (player) => told(player, needLegion(player)),

  4206(player, { shipId, equipId, more_foramtion = [] }) {
    const { world, state: { shipRaids } } = player, legion = needLegion(player), own = turn(world, legion), key = keyOf(shipId, equipId);
    const { used } = ofToday(shipRaids, world, { used: 0 }), isThere = rivalsOf(world, legion).some(({ id }) => id === shipId);
    if (shipDays.at(world).name !== 'fight') refuse(Code.CLOSED);
    if (!isThere || !PARTS.some((no) => no === equipId) || (own.hits[key] ?? 0) >= HITS) refuse(Code.GONE);
    if (used >= RAIDS) refuse(Code.NONE_LEFT);
    const teams = TYPES.flatMap((type): Chosen[] => {
      const { owarlist = [], assist_id = 0 } = more_foramtion.find(({ battle_type }) => battle_type === type) ?? {};
      return owarlist.length ? [{ owarlist, assist_id }] : [];
    });
    if (!teams.length || !areApart(player, teams)) refuse(9005);
    shipRaids.used++;
    const wins = fightOut(player, { shipId, equipId }, teams), uid = uidOf(player);
    own.hits[key] = Math.min(HITS, (own.hits[key] ?? 0) + wins);
    own.made[uid] = (own.made[uid] ?? 0) + wins * POINTS;
    return told(player, legion);
  },
});
