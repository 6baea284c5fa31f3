/*
 * Lets heroes of high star rank light runes page by page, finish tasks and rise to IMMORTAL.
 * Runes, taken rewards and seen effects are kept in the ascension state by hero id, next to one
 * count of extra battles. A request to light a rune checks slot, rank and page first, then takes
 * cards, items and heroes, and changes the runes inside lifting, because what immortalLift returns
 * changes with them. tellNews then sends the heroes whose runes, tasks or look differ from what
 * the player was last told.
 */
import type { sent } from '../../build/types/messages';
import { GOD, HALF_IMMORTAL, IMMORTAL, PAGES, SLOTS, TASKS } from '../../src/hero/ascension/ranks';
import { take } from '../bag/bag';
import { addUp, drawReward, handOver, type Reward, showRewards } from '../bag/rewards';
import { spend } from '../bag/spend';
import { tables } from '../data';
import type { Player } from '../Player';
import { placeOfHero } from '../pvp/monument/rankings';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';
import { ASCENDING, type Hero, heroById, lifting, tellGrowth } from './heroes';
import { liftOf, lifts } from './lifts';
import { eat, eatable } from './rare';

/** A page of runes, and its lit slots. */
interface Page {
  id: number;
  /**
   * In the order they were lit. A slot appears once, since 1683 refuses one that is already here.
   */
  slots: number[];
}

declare module '../slice' {
  interface State {
    /** By the id of the hero. */
    ascension: {
      runes: Record<number, Page[]>;
      /** Tasks whose reward was taken, and whose effect was seen. */
      taken: Record<number, number[]>;
      seen: Record<number, number[]>;
      /** Battles that count besides those that the player has won. */
      won: number;
    };
  }
}

/**
 * Slot 1 comes last, so a count of 5 lights 2, 3, 4, 5 and 6 and leaves 7 and 1 dark.
 */
const full = (id: number, count = SLOTS) => ({ id, slots: [2, 3, 4, 5, 6, 7, 1].slice(0, count) });
const begin = (runes: Record<number, Page[]> = {}, won = 0) => ({ runes, taken: {}, seen: {}, won });

export const ascension = slice('ascension', () => begin(), {
  gods: () => {
    const { IMMORTAL, THREE_TASKS, FOUR_TASKS } = ASCENDING;
    return begin({ [IMMORTAL]: [full(1), full(2)], [THREE_TASKS]: [full(1, 5)], [FOUR_TASKS]: [full(1)] }, 3);
  },
});

const UNIVERSAL_CARD = 123;
/** What a hero comes back as who went for a rune. */
const CARD = 10078;
const SEEN = 2;

/** Has the player seen him as a god? From then on he can be shown so, or as before. */
const isAwake = ({ Rare, GodFashion }: Hero) => Rare >= GOD && GodFashion !== undefined;
const rowOf = ({ HeroNo }: Hero) => tables.HeroData[HeroNo]!;
/**
 * A hero without an entry has no pages, so callers get an empty list and never undefined.
 */
export const runesOf = ({ state }: Player, { Id }: Pick<Hero, 'Id'>): Page[] => state.ascension.runes[Id] ?? [];
/**
 * Undefined when the hero has no runes, or the page or slot does not exist. 1683 turns that into a
 * refusal.
 */
const slotOf = (hero: Hero, page: number, slot: number) => tables.ImmortalRune[rowOf(hero).ImmRuneNo ?? 0]?.[page]?.[slot];

/** Lit runes make a hero stronger; full pages and the last ranks teach him something. */
export const immortalLift = lifts((player, hero) => {
  if (hero.Rare < HALF_IMMORTAL) return null;
  const pages = runesOf(player, hero), { MagicNo = 0, ImmRuneNo = 0 } = rowOf(hero);
  const attrs = pages.flatMap(({ id, slots }) => slots.map((slot) => slotOf(hero, id, slot)?.Attrs ?? {}));
  // A page teaches its skill only with all its slots lit; one with a single dark slot gives just
  // the attributes of the others.
  const learnt = pages.filter(({ slots }) => slots.length === SLOTS).map(({ id }) => tables.ImmortalAtlas[ImmRuneNo]![id]!.Skill);
  // Positions count from 0 here: an IMMORTAL gets the fifth and sixth, a HALF_IMMORTAL only the
  // fifth.
  const divine = tables.MagicCodeInfo[MagicNo]?.MagicPos.slice(4, hero.Rare >= IMMORTAL ? 6 : 5) ?? [];
  return { ...liftOf(attrs), skills: [...learnt, ...divine.map(({ SkillIndex }) => SkillIndex[0]!.Perks[0]!)] };
});

/** How far a hero is with each task: battles of the player, his own level, the company, his runes. */
function progressOf(player: Player, hero: Hero): number[] {
  const { ascension, battles, heroes } = player.state;
  // The sum starts from the extra battles: with won at 3 and stored counts of 2 and 1 it is 6.
  const won = Object.values(battles.won).reduce((sum, count) => sum + count, ascension.won);
  const lit = runesOf(player, hero).reduce((sum, { slots }) => sum + slots.length, 0);
  // The order is fixed, because tasksOf reads the value at index i as task i + 1. BackupGrade
  // counts if it is higher than his own level.
  return [won, Math.max(hero.Grade, hero.BackupGrade ?? 0), heroes.list.length, lit];
}

function tasksOf(player: Player, hero: Hero): sent.immortal.ImmortalTask[] {
  // Who can never become IMMORTAL has no tasks. 1684 and 1689 both refuse him because of this
  // empty list.
  if (rowOf(hero).MaxRare < IMMORTAL) return [];
  const taken = player.state.ascension.taken[hero.Id] ?? [];
  return progressOf(player, hero).map((value, i) => {
    const most = tables.ImmortalTask[i + 1]!.TValue;
    // The value stops at the target: 14 of 10 is told as 10. isDone still works, as it asks for at
    // least the target.
    return { id: i + 1, value: Math.min(value, most), taked: taken.includes(i + 1) ? 1 : 0 };
  });
}

const isDone = ({ id, value }: sent.immortal.ImmortalTask) => value >= tables.ImmortalTask[id]!.TValue;

/** What each player knows of his heroes, by their ids. */
const told = new WeakMap<Player, Map<number, string>>();

/** Tells of the heroes who have become something else. */
function tellNews(player: Player, id: 1680 | 1685 = 1685): void {
  const known = told.get(player) ?? new Map<number, string>();
  told.set(player, known);
  const risen = player.state.heroes.list.filter((hero) => hero.Rare >= GOD && rowOf(hero).MaxRare > GOD);
  const all = risen.map((hero) => {
    return { heroId: hero.Id, runes: runesOf(player, hero), tasks: tasksOf(player, hero), awake: Number(isAwake(hero)) };
  });
  const list = all.filter((one) => known.get(one.heroId) !== JSON.stringify(one));
  for (const one of list) known.set(one.heroId, JSON.stringify(one));
  // Message 1680 goes out even with an empty list, 1685 only if something has changed. This keeps
  // the call in everyMinute silent most of the time.
  if (list.length || id === 1680) player.push(id, { list });
}

/** The items that his runes have cost, and a card for each hero. */
export function spentOnRunes(player: Player, hero: Hero): Reward[] {
  const rows = runesOf(player, hero).flatMap(({ id, slots }) => slots.map((slot) => slotOf(hero, id, slot)!));
  // A rune that took 2 heroes and 3 of an item gives 2 cards and those 3 items. The heroes
  // themselves do not come back.
  return addUp(rows.flatMap(({ NeedHero, NeedItems = [] }) => [
    ...(NeedHero ? [{ tagtype: 'item', no: CARD, count: NeedHero.Cnt }] : []),
    ...NeedItems.map(({ ItemNo: no, ItemCnt: count }) => ({ tagtype: 'item', no, count })),
  ]));
}

/** Takes cards that stand for such a hero out of the bag; answers how many they are. */
function takeCards(player: Player, { HeroNo }: Hero, rare: number, list: readonly sent.immortal.HeroCards[]): number {
  // Cards leave the bag before 1683 compares the total with what the rune needs. That relies on a
  // refused request leaving the state as it was, which the test with one hero and one card too
  // many expects.
  for (const { itemNo, cost } of list) {
    const { SubKind, RelaKey } = tables.ItemData[itemNo] ?? refuse(213);
    const { HeroRare, UseCamp = {} } = RelaKey?.AllItemHero ?? {};
    // The card must match the rank the rune asks for and the camp of the hero. The cost must be
    // above 0, or a negative one would lower the total and let surplus heroes or cards add up to
    // the right number.
    if (SubKind !== UNIVERSAL_CARD || HeroRare !== rare || !UseCamp[tables.HeroData[HeroNo]!.Camp] || !(cost > 0)) refuse(3643);
    take(player, itemNo, cost);
  }
  return list.reduce((sum, { cost }) => sum + cost, 0);
}

function light(player: Player, hero: Hero, page: number, slot: number) {
  const pages = runesOf(player, hero), before = pages.find(({ id }) => id === page) ?? { id: page, slots: [] };
  const lit = { id: page, slots: [...before.slots, slot] };
  // The changed page replaces the old one and moves to the end of the list. Pages are looked up by
  // id, so their order carries no meaning.
  player.state.ascension.runes[hero.Id] = [...pages.filter(({ id }) => id !== page), lit];
}

/** All his runes go out, and he is seen as he was before he became a god. */
export function clearRunes(player: Player, hero: Hero): void {
  darken(player, hero);
  if (hero.GodFashion) setLook(player, hero, 0);
}

function darken(player: Player, { Id }: Hero) {
  const { runes, seen } = player.state.ascension;
  // Without runes there is nothing to put out, and no news is sent.
  if (!runes[Id]) return;
  lifting(player, () => delete runes[Id]);
  // The effect of the task that wants runes can be seen again.
  if (seen[Id]) seen[Id] = seen[Id].filter((task) => task !== TASKS);
  tellNews(player);
}

function setLook(player: Player, hero: Hero, status: number) {
  // Each key is set on the hero and pushed in a message of its own; GodFashionRed goes back to 0
  // whichever look is chosen.
  for (const [key, value] of Object.entries({ GodFashion: status, GodFashionRed: 0 })) {
    Object.assign(hero, { [key]: value });
    player.push(51, { id: hero.Id, key, value });
  }
}

export default handlers({
  enters: (player) => {
    // Forgetting what was told makes the list on entering complete. Otherwise heroes unchanged
    // since the last time would be left out.
    told.delete(player);
    tellNews(player, 1680);
  },
  everyMinute: (player) => tellNews(player),

  /** Asked whenever the player looks at a hero. */
  810: (player, { hero_id }) => {
    const hero = heroById(player, hero_id);
    tellNews(player);
    return { hero_id, rank: placeOfHero(player, hero), is_click: Number(isAwake(hero)), pos: player.state.ascension.seen[hero_id] ?? [] };
  },

  2432: (player, { hero_id, operate, pos = 0 }) => {
    const hero = heroById(player, hero_id), { seen } = player.state.ascension;
    if (hero.Rare < GOD) refuse(3640);
    // SEEN notes the effect at pos, once for each position. Any other operation gives him the look
    // of a god, and from then on isAwake holds for him.
    if (operate !== SEEN) setLook(player, hero, 1);
    else if (!seen[hero_id]?.includes(pos)) seen[hero_id] = [...(seen[hero_id] ?? []), pos];
    tellNews(player);
    return { hero_id, is_click: 1, pos: seen[hero_id] ?? [] };
  },

  1799: (player, { heroNo, status }) => {
    // The look is set for all copies of the hero that are awake, not for one id. If there are
    // none, the request is refused inside the loop header.
    const copies = player.state.heroes.list.filter((hero) => hero.HeroNo === heroNo && isAwake(hero));
    for (const hero of copies.length ? copies : refuse(3640)) setLook(player, hero, status ? 1 : 0);
    return {};
  },

  1683: (player, { heroId, rid, slot, costHeros, heroItems }) => {
    const hero = heroById(player, heroId), { NeedHero, NeedItems = [] } = slotOf(hero, rid, slot) ?? refuse(3643);
    const slotsOf = (page: number) => runesOf(player, hero).find(({ id }) => id === page)?.slots ?? [];
    if (hero.Rare < HALF_IMMORTAL) refuse(3640);
    // Page 2 opens only when page 1 has all its slots lit, page 3 only after page 2, and so on up
    // to PAGES.
    if (rid > PAGES || (rid > 1 && slotsOf(rid - 1).length < SLOTS)) refuse(3641);
    if (slotsOf(rid).includes(slot)) refuse(3642);
    // A rune that needs no heroes leaves Cnt at 0, so any hero or card offered for it makes the
    // totals differ. The hero himself is passed along so that he cannot be eaten for his own rune.
    const eaten = eatable(player, costHeros, new Set([heroId])), { Rare = 0, Cnt = 0 } = NeedHero ?? {};
    const areRight = eaten.every((one) => one.HeroNo === hero.HeroNo && one.Rare === Rare);
    // Heroes and cards together must match Cnt exactly: for a need of 1, one hero and one card
    // make 2 and are refused. Cards are not touched if a hero is wrong.
    if (!areRight || eaten.length + takeCards(player, hero, Rare, heroItems) !== Cnt) refuse(3643);
    spend(player, NeedItems.map(({ ItemNo: no, ItemCnt: count }) => ({ tagtype: 'item', no, count })));
    eat(player, eaten);
    lifting(player, () => light(player, hero, rid, slot));
    tellNews(player);
    return { heroId, rid, slot };
  },

  1682: (player, { heroId }) => ({ rinfo: spentOnRunes(player, heroById(player, heroId)) }),

  1681: (player, { heroId }) => {
    // What the runes have cost must be worked out before darken, which deletes the entry it is
    // read from.
    const hero = heroById(player, heroId), rinfo = spentOnRunes(player, hero);
    if (!rinfo.length) refuse(3646);
    spend(player, [{ tagtype: 'realyuanbao', count: tables.HeroCfgData.ImmResetYuan }]);
    darken(player, hero);
    return { heroId, rinfo: handOver(player, rinfo) };
  },

  1684: (player, { heroId, tid }) => {
    const hero = heroById(player, heroId), task = tasksOf(player, hero).find(({ id }) => id === tid) ?? refuse(213);
    if (!isDone(task)) refuse(3644);
    if (task.taked) refuse(3645);
    const { taken } = player.state.ascension;
    taken[heroId] = [...(taken[heroId] ?? []), tid];
    showRewards(player, drawReward(tables.ImmortalTask[tid]!.RewardNo));
    tellNews(player);
    return { heroId, tid };
  },

  1689: (player, { id }) => {
    const hero = heroById(player, id);
    if (hero.Rare !== HALF_IMMORTAL) refuse(3640);
    const tasks = tasksOf(player, hero);
    // The length is checked too, because every is true for an empty list and would let a hero
    // without tasks through.
    if (tasks.length < TASKS || !tasks.every(isDone)) refuse(3644);
    lifting(player, () => (hero.Rare = IMMORTAL));
    tellGrowth(player, hero);
    return { id, rare: IMMORTAL };
  },
});
