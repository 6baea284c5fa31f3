/*
 * Lets a player cook dishes from three foods, learn recipes and collect rewards for growing skill.
 * Foods arrive as rewards through foods, are used up in 1554, and raise the skill that opens the
 * steps claimed in 1553. A recipe can also be learnt by asking in the chat: 1561 stores the ask
 * and starts a timer, and either answerAsks lets a made-up person reply or another player helps
 * through 1559. Both ways end in help, which closes the ask, teaches the dish and sends a food.
 */
import { asText } from '../../../src/framework/util/TextFlowMaker';
import { addUp, drawReward, handOver, type Reward, showRewards } from '../../bag/rewards';
import { tables } from '../../data';
import { guildOf, madeUpOf } from '../../guild/guilds';
import type { Person } from '../../people/Person';
import { isMadeUp, personOf, some } from '../../people/people';
import type { Player } from '../../Player';
import { ofToday } from '../../pve/days';
import { refuse } from '../../Refusal';
import { numberOf } from '../../role/role';
import { gives, handlers } from '../../rules';
import { answerIn, say } from '../../social/chat';
import { channelFor } from '../../social/share';
import { Activity } from '../Activity';
import { DAILY, newTasks, type PaidTasks } from '../dailyTasks';
import type { TabRow } from '../theme';

interface Own extends PaidTasks {
  foods: Record<string, number>;
  /** So many have come from tasks: each time another one. */
  grown: number;
  /** The dishes whose recipes he knows. */
  known: number[];
  skill: number;
  /**
   * The skill that a step needs, such as 15, and not the position of the step.
   */
  taken: number[];
  /** The recipes that he has asked for, where and when. */
  asks: { menu: number; channel: number; at: number }[];
  /** How often he has asked and helped on that day, and whom with what. */
  today: { day: number; asked: number; helped: string[] };
  log: string[];
}

/** What a dish is made of, and what it brings. */
const recipes: Readonly<Record<number, readonly [foods: readonly string[], reward: number]>> = {
  1: [['cloudfish', 'dewmushroom', 'windherb'], 13380],
  2: [['larkegg', 'windherb', 'snowlotus'], 13381],
  3: [['windherb', 'snowlotus', 'flowerhoney'], 13382],
  4: [['snowlotus', 'flowerhoney', 'larkegg'], 13383],
  5: [['cloudfish', 'larkegg', 'flowerhoney'], 13384],
  6: [['dewmushroom', 'snowlotus', 'flowerhoney'], 13385],
};
/**
 * The order matters to claimed, which deals foods out in this turn.
 */
const FOODS = ['cloudfish', 'dewmushroom', 'windherb', 'snowlotus', 'flowerhoney', 'larkegg'];
/** What so much skill brings. */
const steps = [[6, 13390], [15, 13391], [25, 13392], [36, 13393], [48, 13394]] as const;
const Made = { KNOWN: 1, NEW: 2, NONE: 3 } as const;
const TASKS_A_DAY = 6;
const HELPS_A_DAY = 2;
/** So many seconds a friend thinks about it. */
const THINKS = 10;
const KEPT = 30;
const GUILD = 3;

/**
 * The given fields are spread last and so replace the defaults. Arrays and objects are made anew
 * in each call, because the handlers change them in place.
 */
const begin = (own: Partial<Own> = {}): Own => ({
  foods: Object.fromEntries(FOODS.map((tag) => [tag, 0])), grown: 0, known: [1, 2], skill: 0, taken: [], asks: [], log: [], day: 0, paid: 0,
  today: { day: 0, asked: 0, helped: [] }, ...own,
});
const manyFoods = () => Object.fromEntries(FOODS.map((tag) => [tag, 3]));

const dish = (no: number) => tables.CardFoodMenu[no] ?? refuse(213);
const one = (tagtype: string): Reward => ({ tagtype, count: 1 });
const stepsOf = ({ taken }: Own) => steps.map(([progress, reward_no]) => ({ progress, reward_no, is_taken: taken.includes(progress) }));
/**
 * With a skill of 16 and taken as [6], only the step at 15 is open. What is still open when the
 * event ends is paid through owed.
 */
const openSteps = (own: Own) => stepsOf(own).filter(({ progress, is_taken }) => own.skill >= progress && !is_taken);
/**
 * The materials of an unknown recipe are left empty, so the client isn't told the answer before
 * the dish is learnt; what it would bring is shown all the same.
 */
const menuOf = ({ known }: Own, no: number) => {
  const [material, reward_no] = recipes[no]!, unlock = known.includes(no);
  return { no, unlock, reward_no, material: unlock ? [...material] : [] };
};

/**
 * 1561 and 1559 count directly on the object that this returns, so it has to be the one kept in
 * own and not a copy, or the daily limits would not hold.
 */
const todayOf = ({ world }: Player, { today }: Own) => ofToday(today, world, { asked: 0, helped: [] });

export const cooking = new Activity({
  kind: 141, places: { firework: 8 }, name: '云海食谱', help: 396, ways: [291], own: begin,
  accounts: { rich: () => begin({ foods: manyFoods(), known: [1, 2, 4], skill: 5 }) },
  reds: { 35141: (_, own) => openSteps(own).length > 0 },
  tell: (player, own) => ({
    finfo: FOODS.map((tag) => ({ tag, cnt: own.foods[tag] ?? 0 })), minfo: Object.keys(recipes).map((no) => menuOf(own, Number(no))),
    progress_value: own.skill, pinfo: stepsOf(own), ask_left: HELPS_A_DAY - todayOf(player, own).asked,
  }),
  owed: (_, own) => openSteps(own).flatMap(({ reward_no }) => drawReward(reward_no)),
});

const note = (own: Own, line: string) => void (own.log = [...own.log, line].slice(-KEPT));
const named = (name: string) => `|C=0xfdc44a&T=${asText(name)}|`;
const titled = (no: number) => `|C=0x55e52d&T=${dish(no).Name}|`;
/** What the chat reads. */
const spoken = (no: number) => `《${dish(no).Name}》`;
/**
 * The number after the dish is the one who wants to learn it, so whoever follows the link helps
 * that person and not the sender of some other line.
 */
const link = (no: number, uid: number) => `|C=0xfe883a&T=[伸出援手]&H=cardfood:${no}_${uid}|`;
const nameOf = ({ state }: Player) => state.role.texts.Name ?? '';

/** Somebody teaches the player a recipe, and sends what he has least of for it. */
function help(player: Player, own: Own, no: number, name: string) {
  // The sort keeps the recipe's order among equals. With windherb 2, snowlotus 0 and flowerhoney
  // 0, dish 3 brings snowlotus.
  const [foods] = recipes[no]!, food = foods.toSorted((a, b) => (own.foods[a] ?? 0) - (own.foods[b] ?? 0))[0]!;
  // Closing the ask here is what stops a second answer, whether from the minute round, the timer
  // or another player.
  own.asks = own.asks.filter(({ menu }) => menu !== no);
  own.known = [...new Set([...own.known, no])];
  note(own, `${named(name)}教会了您${titled(no)}，并送来${tables.ItemVirtualData[food]!.ItemName}`);
  showRewards(player, [one(food)], 0);
  player.push(4726, { menu_no: no, name });
}

/** Who answers there: a member of his guild, a friend, or anybody. */
function helper(player: Player, channel: number): Person {
  // The guild is looked up only for an ask in the guild channel. If it has no made-up member, a
  // made-up friend steps in, and without one somebody else is picked.
  const guild = channel === GUILD ? guildOf(player) : undefined, friend = player.state.friends.list.find(isMadeUp);
  return (guild && madeUpOf(guild)[0]) ?? (friend ? personOf(friend) : some(1, numberOf(player, 'Uid'))[0]!);
}

/** Those who were asked long enough ago answer, and ask for something themselves. */
function answerAsks(player: Player) {
  for (const tab of cooking.tabs(player)) {
    const own = cooking.ownOf(player, tab);
    // The filter makes a list of its own, so help may replace own.asks while this loop runs. The
    // timer of an ask and the minute round both come here, and the later one finds the ask gone.
    for (const { menu, channel } of own.asks.filter(({ at }) => player.world.now - at >= THINKS)) {
      // The wish is the first known dish other than the asked one: somebody who knows 1 and 2 and
      // asked for 1 is asked for 2. The link then carries the made-up person's uid, which
      // helpOther accepts without looking for an ask.
      const person = helper(player, channel), wish = own.known.find((no) => no !== menu) ?? menu;
      help(player, own, menu, person.name);
      answerIn(player, channel, person, `${spoken(menu)}我会做，食谱教给你啦！我正想学${spoken(wish)}，${link(wish, person.uid)}`);
    }
  }
}

/** Has that player asked for it? Those whom nobody plays have. */
function helpOther({ world }: Player, tab: TabRow, uid: number, no: number, name: string): string {
  if (isMadeUp(uid)) return personOf(uid).name;
  // The ask is looked up in the other player's state under the same tab, and help works on that
  // player; the helper's own reward is given by 1559.
  const other = world.role(uid) ?? refuse(104), own = cooking.ownOf(other, tab);
  if (!own.asks.some(({ menu }) => menu === no)) refuse(5342);
  help(other, own, no, name);
  return nameOf(other);
}

export const foods = gives(Object.fromEntries(FOODS.map((tag) => [tag, (player, _, count) => {
  // Without a running event there is no tab to put the food in, and nothing is kept.
  for (const tab of cooking.tabs(player)) {
    const own = cooking.ownOf(player, tab);
    own.foods[tag] = (own.foods[tag] ?? 0) + count;
  }
  cooking.push(player, 4725);
}])));

export default handlers({
  1555: cooking.answer,

  /** The client shows what it brings. What makes no dish costs the first food alone. */
  1554(player, { foods = [], ...question }) {
    const { own } = cooking.asked(player, question);
    // Exactly three different foods from FOODS are needed. The comparison with the recipes below
    // depends on that: with three on both sides, containing every food of a recipe means being
    // equal to it, in whatever order they came.
    if (foods.length !== 3 || new Set(foods).size !== 3 || !foods.every((tag) => FOODS.includes(tag))) refuse(5340);
    // Checked for all three before one is taken, so a refusal leaves the stock unchanged and no
    // count falls below zero.
    if (foods.some((tag) => !own.foods[tag])) refuse(211);
    // Without a match this is Number(undefined), which is NaN and counts as false below. Recipe
    // numbers must therefore not include 0. Windherb, cloudfish and dewmushroom give 1.
    const no = Number(Object.keys(recipes).find((one) => recipes[Number(one)]![0].every((tag) => foods.includes(tag))));
    for (const tag of no ? foods : foods.slice(0, 1)) own.foods[tag]!--;
    // The two foods told here were not taken from the stock, so they are shown as coming back and
    // must not be handed out.
    if (!no) return { type: Made.NONE, rinfo: addUp(foods.slice(1).map(one)) };
    // Has to be decided before the dish joins the known ones, or a new dish would be reported as
    // known.
    const type = own.known.includes(no) ? Made.KNOWN : Made.NEW;
    own.known = [...new Set([...own.known, no])];
    // Somebody who found the recipe himself needs no answer any more, so a pending ask for it is
    // dropped.
    own.asks = own.asks.filter(({ menu }) => menu !== no);
    own.skill += dish(no).Rare;
    note(own, `您做出了${titled(no)}${type === Made.NEW ? '，学会了它的食谱' : ''}`);
    const rinfo = handOver(player, drawReward(recipes[no]![1]));
    cooking.light(player);
    return { type, rinfo, progress_value: own.skill, one_minfo: menuOf(own, no) };
  },

  1553(player, { progress, ...question }) {
    // A step that is not reached and one that is already taken are refused alike, since openSteps
    // holds neither.
    const { own } = cooking.asked(player, question), step = openSteps(own).find((one) => one.progress === progress) ?? refuse(5200);
    own.taken.push(progress);
    showRewards(player, drawReward(step.reward_no));
    cooking.light(player);
    return { progress: own.skill, pinfo: stepsOf(own) };
  },

  1561(player, { menu_no, share_type, ...question }) {
    const { own } = cooking.asked(player, question), today = todayOf(player, own), { world } = player;
    if (!recipes[menu_no]) refuse(213);
    // One open ask per dish. help removes asks by dish, so a second one would be closed together
    // with the first.
    if (own.asks.some(({ menu }) => menu === menu_no)) refuse(5344);
    if (today.asked >= HELPS_A_DAY) refuse(5341);
    const channel = channelFor(player, share_type);
    // Counted after the last refusal and once the channel is known, so a refused ask uses up none
    // of the day's two.
    today.asked++;
    own.asks.push({ menu: menu_no, channel, at: world.now });
    say(player, channel, `${asText(nameOf(player))}想学${spoken(menu_no)}，${link(menu_no, numberOf(player, 'Uid'))}`);
    // The clock takes milliseconds, while at and THINKS are in seconds. The change goes through
    // world.change because it happens outside a request.
    world.clock.after(THINKS * 1000, () => world.change(() => answerAsks(player)));
    cooking.push(player, 4725);
    return { menu_no };
  },

  1559(player, { uid, menu_no, ...question }) {
    // Person and dish together make the deed: the same player may be helped with another dish on
    // that day, but not twice with the same one.
    const { tab, own } = cooking.asked(player, question), today = todayOf(player, own), deed = `${uid} ${menu_no}`;
    if (uid === numberOf(player, 'Uid')) refuse(104);
    // Besides the rule that one can teach only what one knows, this keeps unknown numbers away
    // from the lookups in recipes further down.
    if (!own.known.includes(menu_no)) refuse(5343);
    if (today.helped.includes(deed)) refuse(5342);
    if (today.helped.length >= HELPS_A_DAY) refuse(5341);
    // This may still refuse when the other player has no such ask, so the deed is counted only
    // afterwards.
    const name = helpOther(player, tab, uid, menu_no, nameOf(player));
    today.helped.push(deed);
    note(own, `您教会了${named(name)}${titled(menu_no)}`);
    showRewards(player, [one(recipes[menu_no]![0][0]!)], 0);
    return { menu_no, name };
  },

  1560: (player, question) => ({ log: cooking.asked(player, question).own.log }),

  everyMinute: answerAsks,

  /** The first daily tasks of a day bring a food each. */
  claimed(player, type) {
    const [tab] = cooking.tabs(player);
    if (type !== DAILY || !tab) return;
    const own = cooking.ownOf(player, tab), count = newTasks(player, own, TASKS_A_DAY);
    // The counter runs on over the days, so the foods take turns. At 7 the next one is FOODS[7 %
    // 6], dewmushroom, and the counter becomes 8.
    const grown = Array.from({ length: count }, () => one(FOODS[own.grown++ % FOODS.length]!));
    if (count) showRewards(player, grown, 0);
  },
});
