/*
 * Runs a hall whose slots lift weaker heroes to a shared level, together with an increase for all
 * heroes and a furnace that turns hero experience into crystals. Until the break the hall's level
 * is that of the weakest among the strongest free heroes; at the break these take the first slots,
 * and from then on `grade` is stored and raised for a price. A seated hero keeps his own level in
 * BackupGrade, which is also the mark that he is seated. The furnace has no timer: refine catches
 * up with the clock when called. Handlers that change something answer through news, which sets
 * the red points after the change.
 */
import type { sent } from '../../build/types/messages';
import { Func } from '../../src/gate/Func';
import { amountOf } from '../bag/bag';
import { showRewards } from '../bag/rewards';
import { spend } from '../bag/spend';
import { tables } from '../data';
import { openFunctions } from '../main/functions';
import { showRedTips } from '../main/redTips';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { gain, numberOf, pay } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';
import { type Hero, heroById, lifting, tellGrowth } from './heroes';
import { lifts } from './lifts';

declare module '../slice' {
  interface State {
    throne: Throne;
  }
}

/** A place for a hero who has the hall's level. */
interface Slot {
  /**
   * 0 while the slot is empty.
   */
  heroId: number;
  /** It takes nobody before. */
  until: number;
}

interface Throne {
  /** In their order. Behind the break those of the strongest come first. */
  slots: Slot[];
  /** Its own level behind the break, 0 before; and the one that it broke through at. */
  grade: number;
  brokeAt: number;
  /** The level of the increase; -1 before it opens. */
  enhance: number;
  /** The highest sum of star ranks that the strongest had together. */
  rare: number;
  /** What is refined since when, and what came of it. */
  furnace: { exp: number; since: number; crystals: number };
}

const NOT_OPEN = 3;
const Red = { SLOT: 20401, RISE: 20402, FREE: 20403, ENHANCE: 20404, CRYSTALS: 20405, FURNACE: 20406 } as const;

/**
 * Returns a function, so that each call builds its own slots and furnace.
 */
const begin = (slots: number, enhance = -1) => (): Throne => ({
  slots: Array.from({ length: slots }, () => ({ heroId: 0, until: 0 })),
  grade: 0, brokeAt: 0, enhance, rare: 0, furnace: { exp: 0, since: 0, crystals: 0 },
});

export const throne = slice('throne', begin(2), { gods: begin(12, 10) });

/** What the increase gives to all heroes. */
export const increase = lifts(({ state: { throne } }) => {
  // Before the increase opens, `enhance` is -1 and finds no row, so nothing is added.
  const add = Object.entries(tables.JadeThroneEnhanceAttrCnf[throne.enhance] ?? {}), rate = rateOf(throne);
  // The rate is a percentage, and the extra is rounded up: 250 at a rate of 15 gives 250 + 38 =
  // 288.
  return { add: Object.fromEntries(add.map(([key, value]) => [key, value + Math.ceil((value * rate) / 100)])) };
});

/**
 * The highest Rate among the thresholds that `rare` has reached, or 0 below the first. With 5 from
 * 20 on and 10 from 30 on, a sum of 34 gives 10.
 */
const rateOf = ({ rare }: Throne) =>
  Math.max(0, ...Object.entries(tables.JadeThroneEnhanceRateCnf).map(([from, { Rate }]) => (Number(from) <= rare ? Rate : 0)));

// The hall's level

/** Those whose lowest level is the hall's, until it has one of its own. */
function strongest({ state: { heroes } }: Player): Hero[] {
  // Seated heroes are left out, as their Grade may be lent by the hall. The filter also makes a
  // new array, so that the sort does not reorder the player's own list.
  const free = heroes.list.filter(({ BackupGrade }) => !BackupGrade);
  return free.sort((a, b) => b.Grade - a.Grade || b.Rare - a.Rare || a.Id - b.Id).slice(0, tables.JadeThroneCnf.BreakHeroCount);
}

function gradeOf(player: Player): number {
  const { grade } = player.state.throne, top = strongest(player);
  // The list is sorted downwards, so its last hero has the lowest level: 90, 88, 85, 80 and 76
  // give 76. With too few heroes the level is 1.
  return grade || (top.length < tables.JadeThroneCnf.BreakHeroCount ? 1 : top.at(-1)!.Grade);
}

/** All who sit in the hall rise or fall with it, but nobody below his own level. */
export function resonate(player: Player): void {
  const seated = player.state.heroes.list.filter(({ BackupGrade }) => BackupGrade);
  if (!seated.length) return;
  // With his own level at 45 he stands at 60 in a hall of 60, and at 45 if the hall falls to 40.
  const grade = gradeOf(player), wouldBe = ({ BackupGrade = 0 }: Hero) => Math.max(grade, BackupGrade);
  const changed = seated.filter((hero) => hero.Grade !== wouldBe(hero));
  for (const hero of changed) hero.Grade = wouldBe(hero);
  if (changed.length) tellGrowth(player, ...changed);
}

/** How far the hall can rise: each hero adds to it by his star rank. */
function highest({ state: { throne, heroes } }: Player): number {
  const last = Math.max(...Object.keys(tables.JadeThroneGradeCnf).map(Number));
  const more = heroes.list.reduce((sum, { Rare }) => sum + (tables.JadeThroneFactorCnf[Rare]?.Factor ?? 0), 0);
  // Broken through at 200, with heroes that add 6 together, the hall can reach 206, if the table
  // goes that far. Should heroes leave later, the limit still does not sink below the present
  // level.
  return Math.max(throne.grade, Math.min(last, throne.brokeAt + more));
}

// Slots

/** He is gone: his slot cools down. */
export function vacate({ state: { throne }, world }: Player, heroId: number): void {
  // Only the slot is changed here; a hero who stays with the player must be given back his own
  // level by the caller. For one who has no slot nothing happens.
  const slot = throne.slots.find((one) => one.heroId === heroId);
  if (slot) Object.assign(slot, { heroId: 0, until: world.now + tables.JadeThroneCnf.SlotCD });
}

/**
 * `seq` counts from 1, the array from 0.
 */
const slotAt = ({ state: { throne } }: Player, seq: number): Slot => throne.slots[seq - 1] ?? refuse(1421);

function sit(hero: Hero, grade: number): void {
  // Has to be saved before the next line overwrites it. At the break the strongest may stand above
  // the hall, and then they keep their level.
  hero.BackupGrade = hero.Grade;
  hero.Grade = Math.max(grade, hero.Grade);
}

function toldSlots({ state: { throne } }: Player): sent.jadethrone.DownSlot[] {
  return throne.slots.map(({ heroId, until }, i) => ({ seq: i + 1, heroId, cdTime: until }));
}

/**
 * Finds the slot by identity, so it must be the very object from throne.slots and not a copy.
 */
const toldSlot = (player: Player, slot: Slot) => ({ slot: toldSlots(player)[player.state.throne.slots.indexOf(slot)]! });

/** The next slot that can be bought. */
function nextSlot({ state: { throne } }: Player) {
  // Slots added by the break are not counted as bought. If it adds 5, a hall with 2 slots looks up
  // row 3 before it, and with 7 slots after it 8 - 5 = 3 again. Past the last row the result is
  // undefined.
  return tables.JadeThroneSlotCnf[throne.slots.length + 1 - (throne.grade ? tables.JadeThroneCnf.BreakHeroCount : 0)];
}

/** The weakest of them stands in the middle. */
const PLACES = [1, 2, 4, 5, 3];

const toldStrongest = (player: Player): sent.jadethrone.UpSlot[] =>
  player.state.throne.grade ? [] : strongest(player).map(({ Id, Grade }, i) => ({ seq: PLACES[i]!, heroId: Id, heroGrade: Grade }));

// The furnace

/** Makes the crystals that are due. */
function refine({ state: { throne: { furnace } }, world: { now } }: Player): sent.jadethrone.S2c_putin_exp {
  const { CrystalExp, CrystalTime } = tables.JadeThroneCnf;
  // Limited by both the experience and the time. At 100 experience and 60 time units for a
  // crystal, 300 put in at 0 have made 2 by 150, though there is enough for 3.
  const made = Math.min(Math.floor(furnace.exp / CrystalExp), Math.floor((now - furnace.since) / CrystalTime));
  furnace.exp -= made * CrystalExp;
  furnace.crystals += made;
  // Moves on by whole crystals only, so that time already begun is not lost: in that example to
  // 120, with the next one due at 180. A second call at the same moment makes nothing more.
  furnace.since += made * CrystalTime;
  const { exp: furnaceExp, crystals: crystalls, since } = furnace;
  return { furnaceExp, crystalls, furnaceTime: furnaceExp ? since + CrystalTime : 0 };
}

// What the player can do there

const isOpen = (player: Player) => openFunctions(player).includes(Func.JADE_THRONE);

/** The increase opens with heroes of high rank, and stays open. */
function look(player: Player): void {
  const { throne, heroes } = player.state, { BreakHeroCount, EnhanceHeroCount, EnhanceHeroRare } = tables.JadeThroneCnf;
  const first = throne.slots.slice(0, BreakHeroCount).map(({ heroId }) => heroId);
  // After the break the strongest are seated and no longer found by strongest(), so the heroes in
  // the first slots are taken instead.
  const placed = throne.grade ? heroes.list.filter(({ Id }) => first.includes(Id)) : strongest(player);
  // The sum only ever grows; parting with a hero does not lower the rate.
  const rare = Math.max(throne.rare, placed.reduce((sum, { Rare }) => sum + Rare, 0));
  const opens = throne.enhance < 0 && heroes.list.filter(({ Rare }) => Rare >= EnhanceHeroRare).length >= EnhanceHeroCount;
  const enhance = opens ? 0 : throne.enhance;
  // Both values feed the increase, so they change inside lifting, and only if there is something
  // to change.
  if (rare !== throne.rare || opens) lifting(player, () => Object.assign(throne, { rare, enhance }));
}

/** Answers, once the red points are right. */
function news<T>(player: Player, answer: T): T {
  const { throne, heroes } = player.state, { furnace, enhance, grade } = throne, { now } = player.world;
  // Costs that a row does not name count as 0. Without a row, as after the last level, the answer
  // is no.
  const can = (costs: { ItemNo?: number; ItemAmount?: number; Cash?: number; HeroExp?: number } | undefined) =>
    !!costs && amountOf(player, costs.ItemNo ?? 0) >= (costs.ItemAmount ?? 0) &&
    numberOf(player, 'Cash') >= (costs.Cash ?? 0) && numberOf(player, 'HeroExp') >= (costs.HeroExp ?? 0);
  // The order of the points below matters: refine runs within CRYSTALS and changes `furnace`, so
  // the checks of furnace.exp after it see what is really left.
  const { BreakHeroGrade, CrystalExp, CrystalMax } = tables.JadeThroneCnf, level = gradeOf(player);
  showRedTips(player, {
    [Red.SLOT]: can(nextSlot(player)),
    [Red.RISE]: grade ? grade < highest(player) && can(tables.JadeThroneGradeCnf[grade + 1]) : level >= BreakHeroGrade,
    [Red.FREE]: throne.slots.some((slot) => !slot.heroId && slot.until <= now) && heroes.list.some((one) => one.Grade < level),
    [Red.ENHANCE]: enhance >= 0 && can(tables.JadeThroneEnhanceCnf[enhance + 1]),
    [Red.CRYSTALS]: refine(player).crystalls > 0 && !furnace.exp,
    [Red.FURNACE]: enhance >= 0 && !furnace.exp && can({ HeroExp: CrystalExp * CrystalMax }),
  });
  return answer;
}

const throneInfo = (player: Player): sent.jadethrone.S2c_throne_info => {
  const { grade, slots } = player.state.throne;
  return { throneGrade: grade, throneGradeMax: highest(player), downSlots: toldSlots(player), slotCount: slots.length };
};

const tellNews = (player: Player) => void (isOpen(player) && news(player, null));

export default handlers({
  enters: tellNews,
  everyMinute: tellNews,

  750: (player) => {
    // Comes first, so that the answer already holds the new sum and a newly opened increase.
    if (isOpen(player)) look(player);
    const { throne } = player.state;
    return {
      ...throneInfo(player), ...refine(player), isUnlockedGrade: !!throne.grade, upSlots: toldStrongest(player),
      enhanceGrade: Math.max(0, throne.enhance), enhanceRare: throne.rare, enhanceRate: rateOf(throne),
    };
  },

  751: (player, { seq, heroId }) => {
    if (!isOpen(player)) refuse(NOT_OPEN);
    const slot = slotAt(player, seq), hero = heroById(player, heroId), grade = gradeOf(player);
    if (slot.heroId || slot.until > player.world.now) refuse(1421);
    // Only a hero below the hall's level may sit down. Before the break he is therefore none of
    // those who set that level, and seating him does not shift it.
    if (hero.BackupGrade || hero.Grade >= grade) refuse(1422);
    slot.heroId = heroId;
    sit(hero, grade);
    tellGrowth(player, hero);
    return news(player, toldSlot(player, slot));
  },

  746: (player, { seq, heroId }) => {
    // Without `seq` the hero alone decides which slot it is.
    const slot = player.state.throne.slots.find((one, i) => one.heroId === heroId && (!seq || seq === i + 1)) ?? refuse(1421);
    const hero = heroById(player, heroId);
    vacate(player, heroId);
    // BackupGrade must go back to 0, or he would still count as seated.
    Object.assign(hero, { Grade: hero.BackupGrade, BackupGrade: 0 });
    tellGrowth(player, hero);
    return news(player, toldSlot(player, slot));
  },

  774: (player, { seq }) => {
    const slot = slotAt(player, seq);
    // There is nothing to pay for once the wait is over.
    if (slot.until <= player.world.now) refuse(1421);
    pay(player, 'RealYuanBao', tables.JadeThroneCnf.ClearSlotCD);
    slot.until = 0;
    return news(player, toldSlot(player, slot));
  },

  747: (player) => {
    if (!isOpen(player)) refuse(NOT_OPEN);
    const { ItemNo: no, ItemAmount, Diamond } = nextSlot(player) ?? refuse(1423), { slots } = player.state.throne;
    // Paid wholly with the item if there is enough of it, otherwise wholly with the other
    // currency; the two are not mixed.
    const isItem = amountOf(player, no) >= ItemAmount;
    spend(player, [isItem ? { tagtype: 'item', no, count: ItemAmount } : { tagtype: 'realyuanbao', count: Diamond }]);
    slots.push({ heroId: 0, until: 0 });
    return news(player, { slotCount: slots.length });
  },

  /** The strongest take the first slots: from now on the hall has a level of its own. */
  779: (player) => {
    // Both are read before anything changes: once seated, these heroes would be missing from
    // strongest().
    const { throne } = player.state, grade = gradeOf(player), top = strongest(player);
    if (throne.grade || grade < tables.JadeThroneCnf.BreakHeroGrade) refuse(1424);
    throne.grade = throne.brokeAt = grade;
    // The slots that were there before move back. With five heroes, what was seq 1 becomes seq 6.
    throne.slots.unshift(...top.map(({ Id }) => ({ heroId: Id, until: 0 })));
    for (const hero of top) sit(hero, grade);
    tellGrowth(player, ...top);
    return news(player, throneInfo(player));
  },

  778: (player) => {
    const { throne } = player.state;
    if (!throne.grade || throne.grade >= highest(player)) refuse(1425);
    const { Cash, HeroExp, ItemNo: no = 0, ItemAmount = 0 } = tables.JadeThroneGradeCnf[throne.grade + 1] ?? refuse(1425);
    const item = ItemAmount ? [{ tagtype: 'item', no, count: ItemAmount }] : [];
    spend(player, [{ tagtype: 'cash', count: Cash }, { tagtype: 'heroexp', count: HeroExp }, ...item]);
    throne.grade++;
    // Must follow the raise, as it lifts the seated heroes to the level stored by then.
    resonate(player);
    return news(player, throneInfo(player));
  },

  745: (player) => {
    const { throne } = player.state;
    // 0 is already open, just without a step taken; only -1 is refused.
    if (throne.enhance < 0) refuse(1426);
    const { ItemNo: no, ItemAmount, Cash } = tables.JadeThroneEnhanceCnf[throne.enhance + 1] ?? refuse(1427);
    spend(player, [{ tagtype: 'item', no, count: ItemAmount }, { tagtype: 'cash', count: Cash }]);
    lifting(player, () => throne.enhance++);
    return news(player, { enhanceGrade: throne.enhance });
  },

  /** Nothing more only tells how far it is. */
  749: (player, { heroExp }) => {
    const { furnace, enhance } = player.state.throne, { CrystalExp, CrystalMax } = tables.JadeThroneCnf;
    // Crystals that are due are made first, so that their experience no longer takes up room in
    // the check below.
    refine(player);
    if (heroExp) {
      if (enhance < 0) refuse(1426);
      // Whole crystals only, so that no remainder can lie in the furnace for good.
      if (heroExp < 0 || heroExp % CrystalExp) refuse(213);
      // The limit holds for the sum: if 1200 fit in and 500 are there, 700 more may come.
      if (furnace.exp + heroExp > CrystalExp * CrystalMax) refuse(1428);
      pay(player, 'HeroExp', heroExp);
      // An empty furnace has an old time, which would make crystals at once. If it is still
      // running, the crystal already begun keeps its time.
      if (!furnace.exp) furnace.since = player.world.now;
      furnace.exp += heroExp;
    }
    return news(player, refine(player));
  },

  827: (player) => {
    // Refined first, so only experience that has not become crystals yet goes back; finished
    // crystals stay to be collected.
    const { furnace } = player.state.throne, { furnaceExp } = refine(player);
    if (!furnaceExp) refuse(1429);
    gain(player, 'HeroExp', furnaceExp);
    furnace.exp = 0;
    return news(player, refine(player));
  },

  748: (player) => {
    const { furnace } = player.state.throne, { crystalls: count } = refine(player);
    if (!count) refuse(1429);
    // Experience and time stay as they are, so the furnace goes on with what is still in it.
    furnace.crystals = 0;
    showRewards(player, [{ tagtype: 'item', no: tables.JadeThroneCnf.CrystalItem, count }]);
    return news(player, refine(player));
  },
});
