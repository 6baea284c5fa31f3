/*
 * Holds the five teams with which a legion defends its strongholds in the war. The part kept on
 * the guild starts with made-up members and is replaced when an officer sends five formations
 * through 4204. Which strongholds have been fought for is not stored but worked out from the
 * calendar by foughtFor. That number marks the points in told, and it also keeps 4204 from
 * changing teams whose turn is past.
 */
import type { sent } from '../../../build/types/messages';
import { DEFENCE } from '../../../src/battle/sim/fightTypes';
import { DAY } from '../../../src/framework/util/seconds';
import { LegionWarActState, LegionWarChallengeState } from '../../../src/guild/war/LegionWarConst';
import { areApart, idsOf } from '../../battle/own';
import { saveLineup } from '../../battle/lineups';
import { powerOfAll } from '../../battle/Lineup';
import { fights } from '../../battle/modes';
import { tables } from '../../data';
import { heroById, strengthOf } from '../../hero/heroes';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { spiritsOf } from '../../summon/standing';
import type { World } from '../../World';
import { type Guild, madeUpOf, nameOf, ofGuild, uidOf } from '../guilds';
import { needLegion, needOfficer } from '../legion/legion';
import { warBegins } from './announced';
import { warDays } from './calendars';

type Point = sent.legionwar.Point;
/**
 * The two fields left out are added by told each time, from the place in the list and the day of
 * the war.
 */
type Team = Omit<Point, 'point_no' | 'battle_state'>;

declare module '../guilds' {
  interface Parts {
    /** The teams of its strongholds, and when somebody set them. */
    war: { setAt: number; teams: Team[] };
  }
}

/**
 * The order matters: the index of a type here is the index of its team, so 121 is point 1 and 125
 * is point 5.
 */
const TYPES = [121, 122, 123, 124, 125] as const;
const states = { ready: LegionWarActState.Setting, fight: LegionWarActState.Fighting, rest: LegionWarActState.Resting };

const Code = { WAIT: 5092, TWICE: 5093 } as const;

export const battles = fights({ [TYPES[0]]: { teams: TYPES } });

/**
 * A hero missing from the table gets camp 0. With fashion_no 0 the key is left out altogether,
 * since spreading 0 adds nothing.
 */
const shown = (pos: number, hero_no: number, grade: number, rare: number, fashion_no = 0) =>
  ({ pos, cam: tables.HeroData[hero_no]?.Camp ?? 0, hero_no, grade, rare, ...(fashion_no && { fashion_no }) });

/** Until an officer has set them, members whom nobody plays stand in the strongholds. */
function membersOf(guild: Guild): Team[] {
  const people = madeUpOf(guild);
  return TYPES.map((_, i) => {
    const person = people[i];
    // With fewer than five made-up members the remaining strongholds are empty, but they keep
    // their place so that the numbering holds.
    if (!person) return { name: '', score: 0 };
    const heroes = person.lineup.fighters.map(({ no, pos = 1, grade = 1, rare = 1 }) => shown(pos, no, grade, rare));
    return { name: person.name, score: powerOfAll(person.lineup), heroes };
  });
}

const partOf = ofGuild('war', (guild) => ({ setAt: 0, teams: membersOf(guild) }));

/** Each day of the war somebody comes to the next stronghold, and goes away beaten. */
function foughtFor(world: World): number {
  const { name, start } = warDays.at(world);
  // Only full days count: 30 hours into the fight gives 1, so the first stronghold is done and the
  // second is next. Outside the fight it is 0, and no team is held back.
  return name === 'fight' ? Math.floor((world.now - start) / DAY) : 0;
}

function told({ world }: Player, legion: Guild): sent.legionwar.S2c_main_ui {
  const { name, end } = warDays.at(world), { setAt, teams } = partOf(legion), fought = foughtFor(world);
  const { Challenged, UnChallenge } = LegionWarChallengeState;
  return {
    act_state: states[name], start_time: warBegins(world), end_time: end, set_time: setAt,
    points: teams.map((team, i) => ({ ...team, point_no: i + 1, battle_state: i < fought ? Challenged : UnChallenge })),
  };
}

/** A team of the player, as it is kept. */
function teamOf(player: Player, { battle_type, owarlist = [], assist_id = 0 }: sent.role.Formation): Team {
  // Position i in heroes is matched with entry i of owarlist below; a hero without an entry there,
  // as an assistant may be, is shown at pos 0.
  const ids = idsOf({ owarlist, assist_id }), heroes = ids.map((id) => heroById(player, id));
  const { oelflist } = spiritsOf(player, battle_type, DEFENCE);
  return {
    name: ids.length ? nameOf(player.world, uidOf(player)) : '', owarlist, oelflist,
    score: heroes.reduce((sum, hero) => sum + strengthOf(player, hero).score, 0),
    heroes: heroes.map(({ HeroNo, Grade, Rare, FashionNo }, i) => shown(owarlist[i]?.pos ?? 0, HeroNo, Grade, Rare, FashionNo)),
    ...(assist_id && { own_assist: { hero_id: assist_id, pos: 0 } }),
  };
}

/** Nobody stands in two strongholds, no two of a kind, and no spirit either. */
function checkApart(player: Player, forms: readonly sent.role.Formation[], teams: readonly Team[]) {
  const chosen = forms.map(({ owarlist = [], assist_id = 0 }) => ({ owarlist, assist_id }));
  const spirits = teams.flatMap(({ oelflist = [] }) => oelflist.map(({ id }) => id));
  // A set drops repeated ids, so it is smaller than the list as soon as one spirit serves twice.
  if (!areApart(player, chosen) || new Set(spirits).size < spirits.length) refuse(Code.TWICE);
}

export default handlers({
  4203: (player) => told(player, needLegion(player)),

  4204(player, { more_foramtion = [] }) {
    const { world } = player, legion = needOfficer(player), own = partOf(legion), fought = foughtFor(world);
    // The wait counts from the last change by any officer, because setAt belongs to the legion and
    // not to the player.
    if (world.now - own.setAt < tables.CArmyBattleCnf.AlterTeamTime) refuse(Code.WAIT);
    // All five types must be sent, or 213 is refused. A formation may be empty, though: its heroes
    // default to none, and teamOf then gives it no name and score 0.
    const forms = TYPES.map((type) => more_foramtion.find(({ battle_type }) => battle_type === type) ?? refuse(213));
    for (const form of forms) saveLineup(player, { ...form, ad_type: DEFENCE, owarlist: form.owarlist ?? [] });
    const teams = forms.map((form) => teamOf(player, form));
    // All five new teams are compared, even those that give way to an old team below.
    checkApart(player, forms, teams);
    // What was fought for stays as it is.
    Object.assign(own, { setAt: world.now, teams: teams.map((team, i) => (i < fought ? own.teams[i]! : team)) });
    return told(player, legion);
  },
});
