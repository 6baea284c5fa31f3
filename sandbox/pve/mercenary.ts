import type { sent } from '../../build/types/messages';
import { FightType } from '../../src/battle/sim/fightTypes';
import { random } from '../../src/engine/core/random';
import { Func } from '../../src/gate/Func';
import { tables } from '../data';
import { told } from '../hero/heroes';
import { lends } from '../hero/lends';
import { leaveLineups } from '../hero/lineup';
import { openFunctions } from '../main/functions';
import { setRedTip, showRedTip } from '../main/redTips';
import { guestsOf } from '../people/guest';
import type { Person } from '../people/Person';
import { personOf, some } from '../people/people';
import { heroesOf } from '../people/shown';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';
import { gameDay, gameWeek, nextWeek } from './days';
import { limitOf } from './endless/lent';

type Hero = sent.hero.HeroInfo;
type Told = sent.mercenary.MercenaryHero;

/** A hero of the player, and who has him or would like to. */
interface Wish {
  readonly hirer: number;
  readonly hero: number;
}

interface Hiring {
  /** The week that it belongs to: with it all hired heroes go home. */
  week: number;
  /** The heroes of others, by their numbers. */
  hired: number[];
  /** Whom he has applied for, and when the owner answers. */
  asked: { hero: number; at: number }[];
  /** The earliest first. */
  wishes: Wish[];
  lent: Wish[];
  /** The last day that brought wishes. */
  day: number;
  /** By fight type and hero. */
  fights: Record<number, Record<number, number>>;
}

declare module '../slice' {
  interface State {
    mercenary: Hiring;
  }
}

const nobody = (): Hiring => ({ week: 0, hired: [], asked: [], wishes: [], lent: [], day: 0, fights: {} });

export const mercenary = slice('mercenary', nobody, {
  gods: () => ({ ...nobody(), hired: bestOfEach(offered()).sort(byPower).slice(-2).map(({ guest }) => guest.Id) }),
});

const APPLICATIONS_RED = 10102;
const HIRED_RED = 10103;
const MOST_HIRED = 3;
const Handle = { REFUSE: 0, AGREE: 1, REFUSE_ALL: 2, AGREE_ALL: 3 } as const;
/** Owners answer within so many seconds. */
const SOONEST = 20;
const LATEST = 60;
const WISHES_A_DAY = 3;
/** Others like the player's best heroes. */
const LIKED = 5;
const LENDERS = 60;
const SEED = 28;
/** There is always somebody to hire. */
const LEAST_OFFERED = 24;

// Who can be hired

interface Offer {
  readonly person: Person;
  readonly guest: Hero;
}

const byPower = (a: Offer, b: Offer) => a.guest.Score! - b.guest.Score!;
let all: Offer[] | undefined;

/** Everybody whom made-up players lend, the weakest first. */
function offered(): readonly Offer[] {
  all ??= some(LENDERS, SEED)
    .flatMap((person) => guestsOf(person).map((guest) => ({ person, guest })))
    .sort(byPower);
  return all;
}

const offerOf = (id: number): Offer | undefined => offered().find(({ guest }) => guest.Id === id);

/** Those whom the player can apply for: nobody who is far stronger than his own. */
function offersFor(player: Player): Offer[] {
  const most = limitOf(player), { hired } = player.state.mercenary;
  return offered().filter(({ guest }, i) => (i < LEAST_OFFERED || guest.Score! <= most) && !hired.includes(guest.Id));
}

const bestOfEach = (offers: readonly Offer[]) => [...new Map(offers.map((offer) => [offer.guest.HeroNo, offer])).values()];

const meant = ({ heroNo, ouid }: { heroNo: number; ouid: number }): Offer =>
  offered().find(({ person, guest }) => guest.HeroNo === heroNo && person.uid === ouid) ?? refuse(4001);

function tell({ person, guest }: Offer, apply = 0): Told {
  const { Id, HeroNo, Rare, Grade, Score = 0, Camp } = guest;
  return {
    ouid: person.uid, owner: person.name, ownerPhoto: `${person.photo}`, ownerSex: person.sex, apply,
    heroId: Id, heroNo: HeroNo, rare: Rare, grade: Grade, score: Score, camp: Camp ?? 0,
  };
}

/** The best of each number. */
function lobby(player: Player): Told[] {
  const wanted = new Set(player.state.mercenary.asked.map(({ hero }) => offerOf(hero)?.guest.HeroNo));
  return bestOfEach(offersFor(player)).map((offer) => tell(offer, wanted.has(offer.guest.HeroNo) ? 1 : 0));
}

const hiredOf = ({ state }: Player): Told[] => state.mercenary.hired.flatMap((id) => offerOf(id) ?? []).map((offer) => tell(offer));

// Hiring

/** They go home, out of all line-ups too. */
function sendHome(player: Player, ids: readonly number[]) {
  const { mercenary } = player.state;
  mercenary.hired = mercenary.hired.filter((id) => !ids.includes(id));
  player.push(696, { hired: hiredOf(player) });
  leaveLineups(player, ids);
}

/** Owners agree, as long as there is a place. */
function agree(player: Player, ids: readonly number[]) {
  const { mercenary } = player.state, coming = ids.slice(0, MOST_HIRED - mercenary.hired.length);
  if (!coming.length) return;
  mercenary.asked = mercenary.asked.filter(({ hero }) => !coming.includes(hero));
  mercenary.hired.push(...coming);
  setRedTip(player, HIRED_RED, true);
  player.push(696, { hired: hiredOf(player) });
}

/** What has happened by now: the week may be over, owners have answered, others have come. */
function catchUp(player: Player): void {
  const { state: { mercenary }, world } = player, week = gameWeek(world), { now } = world;
  mercenary.week ||= week;
  if (mercenary.week !== week) {
    Object.assign(mercenary, { week, asked: [], lent: [] });
    sendHome(player, mercenary.hired);
    forgetFights(player);
  }
  agree(player, mercenary.asked.filter(({ at }) => at <= now).map(({ hero }) => hero));
  if (mercenary.day !== gameDay(world) && openFunctions(player).includes(Func.MERCENARIES)) newWishes(player);
}

function seen(player: Player) {
  showRedTip(player, HIRED_RED, false);
}

/** For the tester: whoever was applied for comes now, or the best hero of that number. */
export function hireNow(player: Player, heroNo: number): string | void {
  const { asked, hired } = player.state.mercenary;
  const ofNumber = offersFor(player).filter(({ guest }) => guest.HeroNo === heroNo).map(({ guest }) => guest.Id);
  const wanted = heroNo ? ofNumber.slice(-1) : asked.map(({ hero }) => hero);
  if (!wanted.length) return heroNo ? `没有英雄 ${heroNo}` : '没有雇佣申请';
  if (hired.length >= MOST_HIRED) return `已雇佣 ${MOST_HIRED} 名英雄`;
  agree(player, wanted);
}

// In battle

const countedAs = (type: number) => tables.MercenaryMapCnf[type]?.MapFightType || type;

/** The hired heroes as they fight; only where they may, if a fight type is given. */
export function hiredBy({ state: { mercenary }, world }: Player, type?: number): Hero[] {
  const isOver = !!mercenary.week && mercenary.week !== gameWeek(world);
  if (isOver || (type !== undefined && type !== FightType.CAMPAIGN && !tables.MercenaryLimitCnf[countedAs(type)])) return [];
  return mercenary.hired.flatMap((id) => offerOf(id)?.guest ?? []);
}

export const hiredHeroes = lends(hiredBy);

/** Which hired ones may not stand in such a line-up: those who have fought often enough there, and all but one. */
export function barredFrom({ state: { mercenary } }: Player, ids: readonly number[], type: number): number[] {
  const counted = countedAs(type), { HeroLimit = Infinity, ModLimit = Infinity } = tables.MercenaryLimitCnf[counted] ?? {};
  if (!tables.MercenaryLimitCnf[counted]) return [];
  const fights = mercenary.fights[counted] ?? {}, total = Object.values(fights).reduce((sum, one) => sum + one, 0);
  const hired = ids.filter((id) => mercenary.hired.includes(id));
  const first = total < ModLimit ? hired.find((id) => (fights[id] ?? 0) < HeroLimit) : undefined;
  return hired.filter((id) => id !== first);
}

/** A battle is over: those who were hired have fought once more. */
export function countHired(player: Player, ids: readonly number[], type: number): void {
  const { mercenary } = player.state, counted = countedAs(type), hired = ids.filter((id) => mercenary.hired.includes(id));
  if (!hired.length) return;
  const fights = (mercenary.fights[counted] ??= {});
  for (const id of hired) fights[id] = (fights[id] ?? 0) + 1;
  tellFights(player);
}

function tellFights(player: Player) {
  const infos = Object.entries(player.state.mercenary.fights).flatMap(([type, byHero]) =>
    Object.entries(byHero).map(([id, fights]) => ({ battleType: Number(type), id: Number(id), fights })));
  if (infos.length) player.push(684, { infos });
}

/** The client keeps what it is told: it must hear that they are fresh again. */
function forgetFights(player: Player) {
  const { mercenary } = player.state;
  for (const byHero of Object.values(mercenary.fights)) for (const id of Object.keys(byHero)) byHero[Number(id)] = 0;
  tellFights(player);
  mercenary.fights = {};
}

// The player's own heroes

const heroWished = ({ state }: Player, { hero }: Wish) => state.heroes.list.find(({ Id }) => Id === hero);

function tellWish(player: Player, wish: Wish): Told[] {
  const hero = heroWished(player, wish), { texts } = player.state.role, { uid, name, sex } = personOf(wish.hirer);
  if (!hero) return [];
  const { Id, HeroNo, Rare, Grade, Score = 0, FashionNo = 0 } = told(player, hero);
  return [{
    ouid: numberOf(player, 'Uid'), owner: texts.Name ?? '', huid: uid, hirer: name, hirerSex: sex,
    heroId: Id, heroNo: HeroNo, rare: Rare, grade: Grade, score: Score, fashionNo: FashionNo,
    camp: tables.HeroData[HeroNo]!.Camp,
  }];
}

function newWishes(player: Player) {
  const { mercenary, heroes } = player.state, day = gameDay(player.world);
  const best = [...heroes.list].sort((a, b) => b.Rare - a.Rare || b.Grade - a.Grade).slice(0, LIKED);
  mercenary.day = day;
  if (best.length) mercenary.wishes.push(...some(WISHES_A_DAY, day).map(({ uid }, i) => ({ hirer: uid, hero: best[i % best.length]!.Id })));
  keepWishes(player, mercenary.wishes);
  // Who looks at the others hears of them.
  if (mercenary.wishes.length) setRedTip(player, APPLICATIONS_RED, true);
}

/** What is left to answer: nobody can be with two players, and some have gone for good. */
function keepWishes(player: Player, wishes: readonly Wish[]) {
  const { mercenary } = player.state, isLent = ({ hero }: Wish) => mercenary.lent.some((one) => one.hero === hero);
  mercenary.wishes = wishes.filter((one) => heroWished(player, one) && !isLent(one));
  showRedTip(player, APPLICATIONS_RED, mercenary.wishes.length > 0);
}

function lend(player: Player, one: Wish) {
  const { lent } = player.state.mercenary;
  if (!lent.some(({ hero }) => hero === one.hero)) lent.push(one);
}

const page = <T>(list: readonly T[], { cursor, count }: { cursor: number; count: number }): T[] => list.slice(cursor, cursor + count);

export default handlers({
  enters(player) {
    catchUp(player);
    tellFights(player);
    player.push(696, { hired: hiredOf(player) });
  },

  everyMinute: catchUp,

  682(player) {
    catchUp(player);
    seen(player);
    return { endTime: nextWeek(player.world), hired: hiredOf(player), mercenary: lobby(player) };
  },

  694(player) {
    seen(player);
    return { hired: hiredOf(player) };
  },

  688(player, { heroNo }) {
    const { asked } = player.state.mercenary, isAsked = ({ guest }: Offer) => asked.some(({ hero }) => hero === guest.Id);
    const offers = offersFor(player).filter(({ guest }) => guest.HeroNo === heroNo);
    return { brokers: offers.map((offer) => tell(offer, isAsked(offer) ? 1 : 0)), applies: asked.length };
  },

  681(player, deal) {
    const { state: { mercenary }, world } = player, { asked, hired } = mercenary, offer = meant(deal), hero = offer.guest.Id;
    if (hired.length >= MOST_HIRED) refuse(4000);
    if (!offersFor(player).includes(offer)) refuse(4001);
    if (asked.length >= tables.MercenaryCnf.RequestCount || asked.some((one) => one.hero === hero)) refuse(4002);
    const wait = random.whole(SOONEST, LATEST);
    asked.push({ hero, at: world.now + wait });
    world.clock.after(1000 * wait, () => world.change(() => catchUp(player)));
    return deal;
  },

  689({ state: { mercenary } }, deal) {
    const { Id } = meant(deal).guest, left = mercenary.asked.filter(({ hero }) => hero !== Id);
    if (left.length === mercenary.asked.length) refuse(4003);
    mercenary.asked = left;
    return deal;
  },

  687(_player, deal) {
    const { person, guest } = meant(deal), hero = heroesOf(person).find(({ Id }) => Id === guest.Id)!;
    return { owner: person.name, ownerPhoto: `${person.photo}`, hero };
  },

  683(player, deal) {
    const { Id } = meant(deal).guest;
    if (!player.state.mercenary.hired.includes(Id)) refuse(4001);
    sendHome(player, [Id]);
    return deal;
  },

  680: (player, asked) => ({ applies: page(player.state.mercenary.wishes, asked).flatMap((one) => tellWish(player, one)) }),

  685: (player, asked) => ({ leases: page(player.state.mercenary.lent, asked).flatMap((one) => tellWish(player, one)) }),

  692(player, { oper, heroNo, huid }) {
    const { wishes } = player.state.mercenary;
    if (oper === Handle.REFUSE_ALL || oper === Handle.AGREE_ALL) {
      if (oper === Handle.AGREE_ALL) for (const one of wishes) lend(player, one);
      keepWishes(player, []);
      return { oper };
    }
    const found = wishes.find((one) => one.hirer === huid && heroWished(player, one)?.HeroNo === heroNo) ?? refuse(4003);
    if (oper === Handle.AGREE) lend(player, found);
    keepWishes(player, wishes.filter((one) => one !== found));
    return { oper, heroNo: heroNo!, huid: huid! };
  },
});
