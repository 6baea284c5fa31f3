import type { battle, sent } from '../../build/types/messages';
import type { OwnHero } from '../../src/battle/sim/data/StartRecord';
import { haloOf } from '../../src/battle/flow/halo';
import { lineupScore } from '../../src/records/lineupScore';
import { PROP_NAME } from '../../src/framework/util/constants';
import { skyLineupScore } from '../../src/pve/skycrack/skyScore';
import { tables } from '../data';
import { lentGain } from '../hero/exclusive';
import { heroById, strengthOf } from '../hero/heroes';
import { lentTo } from '../hero/lends';
import { liftOf, skillsGiven } from '../hero/lifts';
import { itemGrades } from '../hero/itemGrades';
import { waresBeside } from '../magic/plans';
import { isGuestId } from '../people/guest';
import type { Player } from '../Player';
import { skyDisplay, skyLift } from '../pve/skycrack/boosts';
import { refuse } from '../Refusal';
import { pulseOfTree } from '../summon/pulse';
import { spiritsOf } from '../summon/standing';
import { isThere, unlike } from './lent';
import { ready } from './ready';

export interface Chosen {
  readonly owarlist: readonly battle.unit[];
  readonly assist_id?: number;
}

const PLACES = 5;
/** Of the attack of all who fight: what spirits strike with, and magic wares without the assist. */
const HELPERS = 0.2;
const SPIRIT_CRIT = 1000;
/** Somebody hired has gone home. */
const GONE = 4005;

type Guests = readonly sent.hero.HeroInfo[];
/** By attribute and "Rate", in 1/10000. */
type Rates = Readonly<Record<string, number>>;

/** All who fight for it, the assist too. */
export const idsOf = ({ owarlist, assist_id }: Chosen): number[] =>
  [...owarlist.map(({ hero_id }) => hero_id), ...(assist_id ? [assist_id] : [])];

/** Does nobody fight for two teams, nor two of a kind? */
export function areApart(player: Player, teams: readonly Chosen[], guests: Guests = []): boolean {
  const ids = teams.flatMap(idsOf);
  return new Set(ids).size === ids.length && unlike(player, ids, guests).length === ids.length;
}

/** A line-up as the player may send it: of two of a kind the first one stays. */
export function withoutDoubles(player: Player, chosen: Chosen, guests: Guests = []) {
  const { owarlist, assist_id = 0 } = chosen, ids = unlike(player, idsOf(chosen), guests);
  return { owarlist: owarlist.filter(({ hero_id }) => ids.includes(hero_id)), assist_id: ids.includes(assist_id) ? assist_id : 0 };
}

/** Refuses a line-up that nobody can send: each hero is the player's, lent or a guest, stands alone at his place, and no other is like him. */
export function checkChosen(player: Player, chosen: Chosen, guests: Guests = [], type?: number): void {
  const { owarlist } = chosen, ids = idsOf(chosen);
  const places = new Set(owarlist.map(({ pos }) => pos).filter((pos) => pos >= 1 && pos <= PLACES));
  const mayFight = (id: number) => guests.some(({ Id }) => Id === id) || isThere(player, id, type);
  if (!owarlist.length || places.size !== owarlist.length || new Set(ids).size !== ids.length) refuse(9005);
  const gone = ids.find((id) => !mayFight(id));
  if (gone !== undefined) refuse(isGuestId(gone) ? GONE : 9005);
  if (unlike(player, ids, guests).length < ids.length) refuse(9005);
}

const guestOf = (guest: sent.hero.HeroInfo): OwnHero => {
  const attr = Object.fromEntries(PROP_NAME.map((name) => [name, guest[name] ?? 0]));
  return { ExclusiveGrade: -1, ...guest, Power: guest.Score ?? 0, attr };
};

/** One of the player's heroes, with all that lifts him in such battles. */
function heroOf(player: Player, id: number, type = 0): OwnHero {
  const hero = heroById(player, id), { attr, score } = strengthOf(player, hero), skills = skillsGiven(player, hero);
  const { InCrack, InRelic } = tables.HeroArrayName[type] ?? {};
  const lift: Rates = InCrack ? skyLift(player, hero) : InRelic ? lentGain(hero) : {};
  const whole = Object.fromEntries(PROP_NAME.map((name) => [name, Math.round((attr[name] ?? 0) + (lift[name] ?? 0))]));
  return { ExclusiveGrade: -1, ExtraPassSkills: skills, ...hero, ...itemGrades(hero), Power: score, attr: whole } as OwnHero;
}

/** A linked hero counts for the camp that he has chosen. */
const campOf = ({ HeroNo, LinkCamp }: OwnHero): number => LinkCamp || tables.HeroData[HeroNo]!.Camp;

/** The own side of a battle, as the client is told of it. */
export function ownSide(player: Player, { owarlist, assist_id }: Chosen, guests: Guests = [], type?: number, lift: Rates = {}) {
  ready();
  const ids = [...owarlist.map(({ hero_id }) => hero_id), ...(assist_id ? [assist_id] : [])];
  const lent = [...guests, ...lentTo(player, type)];
  const heroes = ids.map((id) => {
    const guest = lent.find(({ Id }) => Id === id);
    return guest ? guestOf(guest) : heroOf(player, id, type);
  });
  const { id: shold_no } = haloOf(owarlist.map(({ pos }, i) => ({ pos, camp: campOf(heroes[i]!) })), tables.HaloCnf);
  const halo = tables.HaloAttrData[tables.HaloCnf[shold_no]?.HaloAttributeNo ?? 0] ?? {};
  const raised = (key: string, value: number) => Math.round(value * (1 + ((halo[`${key}Rate`] ?? 0) + (lift[`${key}Rate`] ?? 0)) / 10000));
  const { Ack = 0, ...others } = liftOf([{ Crit: SPIRIT_CRIT }, ...pulseOfTree(player)]).add;
  const entry = (hero: OwnHero, pos: number) => {
    return { hero_id: Number(hero.Id), pos, i_attr: PROP_NAME.map((key) => ({ key, value: raised(key, hero.attr[key]!), encvalue: 0 })) };
  };
  const spirits = spiritsOf(player, type), { oelflist } = spirits, scored = heroes.map((hero) => ({ ...hero, Score: hero.Power ?? 0 }));
  const isCrack = tables.HeroArrayName[type ?? 0]?.InCrack;
  const ackOf = (list: readonly OwnHero[]) => Math.round(HELPERS * list.reduce((sum, { attr }) => sum + attr.Ack!, 0));
  return {
    heroes,
    ...spirits,
    ...waresBeside(player, type),
    omagicbattleack: ackOf(heroes.slice(0, owarlist.length)),
    oelfbattleack: Ack + ackOf(heroes),
    otrees_iattr: Object.entries(others).map(([key, value]) => ({ key, value })),
    shold_no,
    // As the client counts it: what both sides begin with follows from it.
    power: isCrack ? skyLineupScore(scored, oelflist, skyDisplay(player)) : lineupScore(scored, oelflist),
    owarlist: owarlist.map(({ pos }, i) => entry(heroes[i]!, pos)),
    ...(assist_id && { own_assist: entry(heroes.at(-1)!, PLACES + 1) }),
  };
}
