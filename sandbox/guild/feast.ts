/*
 * Runs the guild feast and the feast across servers: members put food into their guild's pot and
 * earn rewards for the pot's level and for their own total. Both share the same functions, and a
 * `Feast` value supplies the tables and message numbers. Giving food and taking rewards pass
 * `needFeast`, which gets the player's record through `ownOf`; `submit` then changes both record
 * and pot. Every minute `follow` settles a finished pot and mails what was not taken. `isPaid` on
 * pot and record keeps that from happening twice.
 */
import type { sent } from '../../build/types/messages';
import type { Tables, TaskInfo } from '../../build/types/tables';
import { DAY } from '../../src/framework/util/seconds';
import { feastOf, feasts as calendar } from '../activity/limited';
import { drawReward, type Reward, showRewards } from '../bag/rewards';
import { spend } from '../bag/spend';
import { tables } from '../data';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { gameDay, ofToday } from '../pve/days';
import { refuse } from '../Refusal';
import { gain } from '../role/role';
import { counts, handlers } from '../rules';
import { slice } from '../slice';
import { sendLetter } from '../social/mail';
import { type Deed, doneEver, doneToday, renewTasks, tasksOf, tellTasks } from '../welfare/tasks';
import type { World } from '../World';
import { keptOf, MOST_NOTICES, noticesOf, type Pot, potOf } from './feastPot';
import { clubRankOf, clubRanks, roleRankOf, roleRanks } from './feastRanks';
import { isPackFree, tellCoins } from './feastShop';
import { type Guild, guildOf, nameOf, needGuild, playersOf, uidOf } from './guilds';

/** What a player has done at the last feast of a kind that he was at. */
interface Own {
  /**
   * Compared with the round in `Feast.time`; when they differ, the record belongs to an earlier
   * feast and `ownOf` replaces it.
   */
  round: number;
  /** The experience that he has brought, in all and today. */
  given: number;
  day: number;
  today: number;
  /**
   * Numbers of the steps already taken, including those that `payOwed` has mailed.
   */
  levels: number[];
  gifts: number[];
  /** The packs that he has bought today, and what else in the whole feast. */
  packs: Record<number, number>;
  bought: Record<number, number>;
  /** The coins that it has brought. */
  coins: number;
  /** How often he had done things before. */
  before: Partial<Record<Deed, number>>;
  /**
   * Set once the leftovers have been dealt with, even if there was nothing to send.
   */
  isPaid: boolean;
}

export interface Time {
  round: number;
  start: number;
  end: number;
}

declare module '../slice' {
  interface State {
    feasts: Record<string, Own>;
    /** A prepared account finds a feast that began the day before. */
    feastBegins: boolean;
  }
}

export const feasts = slice('feasts', () => ({}));
export const feastBegins = slice('feastBegins', () => false, { guild: () => true });

/** A kind of feast: its numbers, its tables, and when it is. */
export interface Feast {
  /**
   * Also the key of the player's record in `state.feasts`.
   */
  readonly name: string;
  /** The limited activity that says when it is. */
  readonly type: number;
  readonly title: string;
  /**
   * The first message brings watchers a changed pot, the second tells a player his experience of
   * the day when a new day begins.
   */
  readonly push: 2521 | 2573 | 2610;
  readonly limit: 2525 | 2570 | 2609;
  readonly base: Tables['GluttonFeastBase'];
  readonly foods: Tables['FeastFood'];
  readonly gifts: Tables['ContributReward'];
  readonly levels: Tables['LevelReward'];
  /** What a point of experience brings. */
  readonly coins: number;
  readonly hasTasks: boolean;
  time(world: World): Time;
  light(player: Player): void;
}

/**
 * `light` is declared as a function further down and is hoisted, so it can be named here; a const
 * arrow function would not be initialised yet.
 */
export const guildFeast: Feast = {
  name: 'guild', type: 33, title: '帮派盛宴', push: 2521, limit: 2525, base: tables.GluttonFeastBase, foods: tables.FeastFood,
  gifts: tables.ContributReward, levels: tables.LevelReward, coins: 0, hasTasks: true, time: (world) => feastOf(world, 'guild'), light,
};
/**
 * With 0.5 coins a point, food worth 30 experience brings 15 coins.
 */
export const serversFeast: Feast = {
  name: 'servers', type: 34, title: '跨服盛宴', push: 2573, limit: 2570, base: tables.CGluttonFeastBase, foods: tables.CFeastFood,
  gifts: tables.CContributReward, levels: tables.CLevelReward, coins: 0.5, hasTasks: true, time: (world) => feastOf(world, 'servers'), light,
};
/**
 * `runningFor` takes the first match, so the guild feast goes before the other if both should run.
 */
const FEASTS = [guildFeast, serversFeast] as const;

/**
 * Task types: the first is renewed with each new day of a feast, both with each new round.
 */
const [DAILY, LASTING] = [70, 71] as const;
const Status = { READY: 3 } as const;

/** Who stands at a pot, and sees what is put in. */
const watching = new WeakMap<Player, Feast>();

// The player

/** May he be there, now or when it ran last? */
export const isGuest = (guild: Guild | undefined, feast: Feast, world: World): guild is Guild =>
  !!guild && (feast !== serversFeast || (!!guild.crossAt && guild.crossAt <= world.now));

/**
 * At the very moment of its end a feast is over, which agrees with the test in `follow` that
 * settles the pot.
 */
const runs = (world: World, feast: Feast) => feast.time(world).end > world.now;

/** The feast that he can be at now. */
const runningFor = (player: Player): Feast | undefined =>
  FEASTS.find((feast) => runs(player.world, feast) && isGuest(guildOf(player), feast, player.world));

/**
 * Gives the record for the present round. One of an earlier round is paid out first and then
 * replaced, so calling this can send a letter and renew tasks.
 */
export function ownOf(player: Player, feast: Feast): Own {
  const { state: { feasts }, world } = player, { round } = feast.time(world), last = feasts[feast.name];
  if (last?.round === round) {
    // The day is compared before `ofToday` brings the record up to date; afterwards the change of
    // day could no longer be seen.
    if (feast.hasTasks && last.day !== gameDay(world)) renewTasks(player, DAILY);
    // Only the day's experience and packs start over; the total, the steps taken, `bought` and the
    // coins last for the whole feast.
    return ofToday(last, world, { today: 0, packs: {} });
  }
  if (last) {
    const guild = guildOf(player);
    // His guild pays first: for his place too, and for what its pot has reached.
    if (isGuest(guild, feast, world)) keptOf(world, guild, feast);
    // Does nothing if the guild's settlement has already marked the record as paid. Otherwise the
    // level stays at its default of 0, so what is owed comes from his own total.
    payOwed(player, feast, last);
  }
  if (feast.hasTasks) for (const type of [DAILY, LASTING]) renewTasks(player, type);
  // Tasks without a deed for the feast give an empty list, which `flatMap` drops.
  const deeds = Object.values(tables.TaskInfo).flatMap(({ Feast: deed }: TaskInfo) => deed ?? []);
  // A baseline for the lasting tasks: with 40 here and 47 done later, `goals` counts 7.
  const before = Object.fromEntries(deeds.map((deed) => [deed, doneEver(player, deed)]));
  return (feasts[feast.name] = {
    round, given: 0, day: gameDay(world), today: 0, levels: [], gifts: [], packs: {}, bought: {}, coins: 0, before, isPaid: false,
  });
}

/** His guild and his own part, if he may be there and it runs. */
export function needFeast(player: Player, feast: Feast): { guild: Guild; own: Own } {
  // The record is fetched last, so a refused player neither gets a new one nor has his old one
  // paid out.
  const guild = needGuild(player), { world } = player;
  if (!isGuest(guild, feast, world)) refuse(4972);
  if (!runs(world, feast)) refuse(4971);
  return { guild, own: ownOf(player, feast) };
}

/** The steps that are reached and not taken. */
const ready = (steps: Feast['levels'], reached: (no: number, exp: number) => boolean, taken: readonly number[]) =>
  Object.entries(steps).filter(([no, { Exp, RewardNo }]) => RewardNo && reached(Number(no), Exp) && !taken.includes(Number(no)))
    .map(([no]) => Number(no));

/**
 * Level steps are reached by their number against the level of the pot, so their `Exp` plays no
 * part here.
 */
const readyLevels = ({ levels }: Feast, own: Own, level: number) => ready(levels, (no) => no <= level, own.levels);
/**
 * Gift steps are measured by what he has given in the whole feast, not by the pot or the day.
 */
const readyGifts = ({ gifts }: Feast, own: Own) => ready(gifts, (_, exp) => exp <= own.given, own.gifts);

/** The rewards that the player can take now. */
export function readyFor(player: Player, feast: Feast): { levels: number[]; gifts: number[] } {
  const guild = guildOf(player), { world } = player;
  // Answers empty lists where `needFeast` would refuse, so it can be asked at any time, also for a
  // player without a guild.
  if (!isGuest(guild, feast, world) || !runs(world, feast)) return { levels: [], gifts: [] };
  const own = ownOf(player, feast);
  return { levels: readyLevels(feast, own, potOf(world, guild, feast).level), gifts: readyGifts(feast, own) };
}

function mainOf(player: Player, feast: Feast): sent.gluttonfeast.S2c_MainUi {
  const guild = needGuild(player), { world } = player;
  // It is not asked whether the feast still runs, so the page can be opened after the end too.
  if (!isGuest(guild, feast, world)) refuse(4972);
  const own = ownOf(player, feast), { given, today, levels, gifts } = own;
  return { pot: potOf(world, guild, feast), given, day_exp: today, levels, gifts, notices: noticesOf(world, guild, feast) };
}

export function submit(player: Player, feast: Feast, foods: readonly sent.gluttonfeast.Food[] = []): sent.gluttonfeast.S2c_MainUi {
  // The old level is remembered here, to see after the gift whether the pot has risen.
  const { guild, own } = needFeast(player, feast), { world } = player, uid = uidOf(player), before = potOf(world, guild, feast).level;
  // One bad entry refuses the whole gift, before anything is spent or booked.
  if (!foods.length || foods.some(({ foodNo, count }) => !feast.foods[foodNo] || count < 1)) refuse(213);
  const notices = foods.map(({ foodNo, count }) => (
    { name: nameOf(world, uid), foodNo, count, exp: feast.foods[foodNo]!.Exp * count, time: world.now }
  ));
  // Three foods of 10 experience and one of 50 make 80.
  const exp = notices.reduce((sum, one) => sum + one.exp, 0), pot = keptOf(world, guild, feast);
  // A gift that goes over the limit is refused whole, not cut down: with a limit of 1000 and 950
  // given today, 80 fails although 50 would just fit.
  if (own.today + exp > feast.base.DailyLimitExp) refuse(4973);
  // Payment comes after all checks and before the booking, so record and pot change only once the
  // food has been asked for.
  spend(player, foods.map(({ foodNo, count }) => ({ tagtype: 'item', no: feast.foods[foodNo]!.ItemNo, count })));
  own.given += exp;
  own.today += exp;
  pot.given[uid] = (pot.given[uid] ?? 0) + exp;
  // The newest notices stand first, so the cut drops the oldest.
  pot.notices = [...notices, ...pot.notices].slice(0, MOST_NOTICES);
  if (feast.coins) {
    own.coins += exp * feast.coins;
    gain(player, 'FEAST_COIN', exp * feast.coins);
    tellCoins(player);
  }
  // Read again, since the experience just added may have raised the level.
  const now = potOf(world, guild, feast);
  for (const other of playersOf(world, guild)) {
    // The giver is left out because the answer to his own request shows him the pot.
    if (other !== player && watching.get(other) === feast) other.push(feast.push, { pot: now, notices });
    // The giver may have reached a gift step, so his tips are always set anew. For the others only
    // a new level can make something ready.
    if (other === player || now.level !== before) feast.light(other);
  }
  return mainOf(player, feast);
}

/** 0 for all that are ready. */
function take(player: Player, feast: Feast, what: 'levels' | 'gifts', all: readonly number[], no: number) {
  // `all` must hold only steps that are ready. A number that is not reached or already taken finds
  // no match and is refused.
  const own = ownOf(player, feast), steps = feast[what], taken = all.filter((one) => !no || one === no);
  if (!taken.length) refuse(4974);
  // Marked as taken before the rewards are drawn. Each step has a `RewardNo`, because `ready`
  // leaves out those without one.
  own[what].push(...taken);
  showRewards(player, taken.flatMap((one) => drawReward(steps[one]!.RewardNo!)));
  feast.light(player);
  return { nos: own[what] };
}

export function takeLevels(player: Player, feast: Feast, no: number): sent.gluttonfeast.S2c_Taken {
  const { guild, own } = needFeast(player, feast);
  return take(player, feast, 'levels', readyLevels(feast, own, potOf(player.world, guild, feast).level), no);
}

export function takeGifts(player: Player, feast: Feast, no: number): sent.gluttonfeast.S2c_Taken {
  const { own } = needFeast(player, feast);
  return take(player, feast, 'gifts', readyGifts(feast, own), no);
}

// The end

const placed = (places: Feast['base']['ClubRanks'], rank: number): Reward[] => {
  // A row without `To` stands for a single place: `From` 1 alone fits rank 1, while 4 to 10 fits
  // rank 7. A rank outside all rows brings nothing.
  const place = places.find(({ From, To = From }) => From <= rank && rank <= To);
  return place ? drawReward(place.RewardNo) : [];
};

/** What he has not taken comes by letter, with what the places bring. */
function payOwed(player: Player, feast: Feast, own: Own, level = 0, places: readonly Reward[] = []) {
  if (own.isPaid) return;
  // Set before anything is worked out, so a later call sends no second letter.
  own.isPaid = true;
  const levels = readyLevels(feast, own, level), gifts = readyGifts(feast, own);
  // What goes out by letter is entered as taken, so the lists no longer count it as ready.
  own.levels.push(...levels);
  own.gifts.push(...gifts);
  const steps = [...levels.map((no) => feast.levels[no]!), ...gifts.map((no) => feast.gifts[no]!)];
  const rewards = [...steps.flatMap(({ RewardNo }) => drawReward(RewardNo!)), ...places];
  if (rewards.length) sendLetter(player, `${feast.title}奖励`, `${feast.title}已经结束，这是您的排名奖励与尚未领取的奖励。`, rewards);
}

/** The feast is over: all members get what is theirs, whether they are in or not. */
export function settle(world: World, guild: Guild, feast: Feast, pot: Pot) {
  if (pot.isPaid) return;
  // Set before the letters go out: `follow` comes here every minute once the feast is over, and
  // must not pay again.
  pot.isPaid = true;
  // The pot being settled is handed on, so that level and places are worked out from it.
  const { level } = potOf(world, guild, feast, pot), { rank } = clubRanks(world, guild, feast, pot).own;
  const roles = roleRanks(world, guild, feast, pot);
  for (const player of playersOf(world, guild)) {
    // Read straight from the state, because `ownOf` would replace a record of another round and
    // pay it out itself.
    const own = player.state.feasts[feast.name], place = roles.find(({ uid }) => uid === uidOf(player))?.rank ?? 0;
    if (own?.round !== pot.round) continue;
    // Place rewards go only to those who have given something. Without a gift of his own a member
    // still gets the level steps that he has not taken.
    payOwed(player, feast, own, level, own.given ? [...placed(feast.base.ClubRanks, rank), ...placed(feast.base.RoleRanks, place)] : []);
  }
}

// What he is told

export function light(player: Player): void {
  const guild = guildOf(player), { world } = player;
  for (const feast of FEASTS) {
    const { LevelRedNo, GiftRedNo, TaskRedNo, DailyTaskRedNo, ShopRedNo } = feast.base;
    // For a feast that he cannot be at now this is undefined, which puts out all five of its tips.
    const own = runningFor(player) === feast ? ownOf(player, feast) : undefined;
    const waits = (type: number) => !!own && !!tasksOf(player, type).tasks?.some(({ status }) => status === Status.READY);
    // The guild is certain here: `own` is set only if `runningFor` has found him to be a guest,
    // which needs a guild.
    showRedTip(player, LevelRedNo, !!own && readyLevels(feast, own, potOf(world, guild!, feast).level).length > 0);
    showRedTip(player, GiftRedNo, !!own && readyGifts(feast, own).length > 0);
    showRedTip(player, TaskRedNo, waits(LASTING));
    showRedTip(player, DailyTaskRedNo, waits(DAILY));
    showRedTip(player, ShopRedNo, !!own && isPackFree(feast, own.packs));
  }
}

/** What has happened there in the last minute; one that is over is paid for. */
export function follow(player: Player, feast: Feast): void {
  // Whether the day is new must be found out first, since `ownOf` renews the record below.
  const guild = guildOf(player), { world } = player, last = player.state.feasts[feast.name], isNewDay = last && last.day !== gameDay(world);
  if (!isGuest(guild, feast, world)) {
    // He has no right to the pot, for instance after leaving his guild, but gifts from his own
    // total are still owed once the feast is over.
    if (last && !runs(world, feast)) payOwed(player, feast, last);
    return;
  }
  const pot = keptOf(world, guild, feast);
  // A finished feast is settled, which repeats harmlessly thanks to the mark on the pot. Only
  // while it runs does a new day send him his renewed count.
  if (pot.end <= world.now) settle(world, guild, feast, pot);
  else if (isNewDay) player.push(feast.limit, { day_exp: ownOf(player, feast).today });
  // The window fits the call once a minute: at second 1000 it holds the notices from 941 to 1000.
  const notices = noticesOf(world, guild, feast).filter(({ time }) => time > world.now - 60 && time <= world.now);
  const others = notices.filter(({ name }) => name !== nameOf(world, uidOf(player)));
  if (others.length && watching.get(player) === feast) player.push(feast.push, { pot: potOf(world, guild, feast), notices: others });
}

function look(player: Player) {
  // Settling comes before the tips, so that they show what is left afterwards.
  for (const feast of FEASTS) follow(player, feast);
  light(player);
}

/** The player stands at the pot until he leaves. */
export const leave = (player: Player): void => void watching.delete(player);

export function watch(player: Player, feast: Feast) {
  // Built first, because it refuses those who may not be there, and they must not be entered as
  // watching. Entering a second pot replaces the first.
  const main = mainOf(player, feast);
  watching.set(player, feast);
  return main;
}

/** How far he is in the tasks of the feast that runs. */
export const goals = counts({
  [DAILY]: (player, { Feast: deed }) => (runningFor(player) ? doneToday(player, deed!) : 0),
  // Counts from the start of his record: what he has ever done, less the number kept in `before`.
  // Without a record nothing is taken off.
  [LASTING](player, { Feast: deed }) {
    const feast = runningFor(player);
    return feast ? doneEver(player, deed!) - (player.state.feasts[feast.name]?.before[deed!] ?? 0) : 0;
  },
});

function begin({ state, world }: Player) {
  if (!state.feastBegins) return;
  // Cleared before the next check, so the calendar is moved at most once for an account, even if
  // the guild feast is already on.
  state.feastBegins = false;
  if (calendar.at(world).name === 'guild') return;
  calendar.jump(world, 'guild');
  calendar.endIn(world, 4 * DAY);
}

export default handlers({
  enters(player) {
    // The calendar must be moved first, since `look` goes by the feast that runs.
    begin(player);
    look(player);
  },

  everyMinute: look,
  regroups: (player) => () => light(player),
  // A deed can finish a task, so the tips are set anew, and during a feast both lists of tasks are
  // sent.
  does(player) {
    light(player);
    if (runningFor(player)) for (const type of [DAILY, LASTING]) tellTasks(player, type);
  },
  claimed: (player, type) => void ((type === DAILY || type === LASTING) && light(player)),

  2516: (player) => watch(player, guildFeast),
  2518: leave,
  2514: (player, { foods }) => submit(player, guildFeast, foods),
  2512: (player, { no }) => takeLevels(player, guildFeast, no),
  2513: (player, { no }) => takeGifts(player, guildFeast, no),
  2515: (player) => clubRankOf(player, guildFeast),
  2517: (player) => roleRankOf(player, guildFeast),
  2519: (player) => ({ notices: noticesOf(player.world, needGuild(player), guildFeast) }),

  // These do for `serversFeast` what the numbers above do for `guildFeast`. The functions are
  // shared, so a change in one of them reaches both.
  2575: (player) => watch(player, serversFeast),
  2576: leave,
  2572: (player, { foods }) => submit(player, serversFeast, foods),
  2577: (player, { no }) => takeLevels(player, serversFeast, no),
  2568: (player, { no }) => takeGifts(player, serversFeast, no),
  2574: (player) => clubRankOf(player, serversFeast),
  2569: (player) => roleRankOf(player, serversFeast),
  2571: (player) => ({ notices: noticesOf(player.world, needGuild(player), serversFeast) }),
});
