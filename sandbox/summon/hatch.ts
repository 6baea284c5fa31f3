/*
 * Hatches eggs in up to six pits. `lay` takes an egg from the bag and notes when it will be done,
 * and `burst` empties the pit, draws a rarity, then a spirit of that rarity, and hands it over.
 * The requests for one pit and for all pits share these two. Timers merely tell the client:
 * whether an egg may be opened is decided by comparing its time with the world's clock.
 */
import type { sent } from '../../build/types/messages';
import { random } from '../../src/engine/core/random';
import { amountOf, give, take } from '../bag/bag';
import { addUp, handOver, type Reward } from '../bag/rewards';
import { tables } from '../data';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { privilegeEnd } from '../shop/privileges';
import { slice } from '../slice';
import { did } from '../welfare/tasks';

interface Egg {
  egg: number;
  /** When it is done, in the server's seconds. */
  done: number;
}

declare module '../slice' {
  interface State {
    hatch: {
      pits: Record<number, Egg>;
      /** So many of the better eggs since the last legendary spirit. */
      since: number;
      /** The rarities of eggs that are hatched at one press. */
      oneKey: number[];
    };
  }
}

export const hatch = slice('hatch', () => ({ pits: {}, since: 0, oneKey: [2, 4, 6] }));

const PITS = [1, 2, 3, 4, 5, 6];
/** The privilege that opens pits. */
const HATCHER = 7;
const RED_TIP = 24801;
const LEGENDARY = 6;

const eggs = () => tables.HatchEggData;
const rareOf = (no: number) => tables.ItemData[no]!.Rare;
const isOver = (player: Player, { done }: Egg) => done <= player.world.now;

/** An egg stays in a pit whose privilege has ended. */
function isOpen(player: Player, pos: number): boolean {
  const { privilegeSlot, TreesGrade } = tables.HatchConf, { hatch, tree } = player.state;
  if (pos in hatch.pits) return true;
  // Some places need the privilege to be running, the others a tree grade: pit 3 reads entry 2.
  // Where the list has no entry, Infinity keeps the pit closed.
  return privilegeSlot.includes(pos) ? privilegeEnd(player, HATCHER) > player.world.now : tree.grade >= (TreesGrade[pos - 1] ?? Infinity);
}

function infoOf(player: Player): sent.elf_hatch.S2c_elf_hatch_ui {
  const { pits, since, oneKey } = player.state.hatch;
  // Closed pits are left out; open but empty ones are sent with 0 for both egg and time.
  const pit_info = PITS.filter((pos) => isOpen(player, pos)).map((pos) => {
    const { egg = 0, done = 0 } = pits[pos] ?? {};
    return { pos, item_no: egg, lefttime: done };
  });
  // `strike` is how many counted eggs are left until the sure one: with a `Cnt` of 10 and 3
  // counted it is 7.
  return { treeLv: player.state.tree.grade, pit_info, strike: tables.HatchConf.Sure.Cnt - since, onekey_item: oneKey };
}

/** Lights the red point while an egg waits to be opened. */
function tellDone(player: Player): void {
  const waits = Object.values(player.state.hatch.pits).some((egg) => isOver(player, egg));
  showRedTip(player, RED_TIP, waits);
}

/** The client hears of it when the egg is done. */
function wait(player: Player, { done }: Egg): void {
  const { world } = player;
  // The clock is given milliseconds while `done` is in seconds. An egg that is already over waits
  // 0, not a negative time.
  world.clock.after(Math.max(0, done - world.now) * 1000, () => world.change(() => {
    // The player may have left in the meantime. `enters` sets new timers for unfinished eggs when
    // he is back.
    if (!player.visit) return;
    tellDone(player);
    player.push(1604, infoOf(player));
  }));
}

function lay(player: Player, pos: number, egg: number): void {
  // All checks come before `take`, so a refused request costs no egg: 213 for something that is no
  // egg, 1299 for a closed pit, 1300 for one in use.
  const { Time } = eggs()[egg] ?? refuse(213), { pits } = player.state.hatch;
  if (!isOpen(player, pos)) refuse(1299);
  if (pits[pos]) refuse(1300);
  take(player, egg, 1);
  pits[pos] = { egg, done: player.world.now + Time };
  wait(player, pits[pos]);
}

/**
 * Takes pairs of a value and its weight, and gives the value. The list must not be empty.
 */
const pick = <T>(list: readonly (readonly [T, number])[]) => random.pickByRate(list, ([, rate]) => rate)![0];

/** The rarity that comes out; a legendary one after so many of the eggs that are counted. */
function rarityIn(player: Player, egg: number): number {
  const { hatch } = player.state, { ItemNo, Cnt } = tables.HatchConf.Sure;
  // Other eggs go by their rates alone and leave the counter as it is.
  if (egg !== ItemNo) return Number(pick(Object.entries(eggs()[egg]!.Rates)));
  // The counter rises before it is compared, so with a `Cnt` of 10 the tenth egg is the sure one:
  // 9 becomes 10. The rates' keys are strings, hence `Number`.
  const rare = ++hatch.since >= Cnt ? LEGENDARY : Number(pick(Object.entries(eggs()[egg]!.Rates)));
  // A legendary one that came by luck starts the count anew as well.
  if (rare === LEGENDARY) hatch.since = 0;
  return rare;
}

/** The spirit, and what some eggs give besides. */
function burst(player: Player, pos: number): sent.elf_hatch.S2s_elf_hatch_burst {
  const { pits } = player.state.hatch, { egg } = pits[pos]!, rare = rarityIn(player, egg), { RewardNum } = eggs()[egg]!;
  // Every spirit of the drawn rarity has weight 1, so all are equally likely.
  const born = Object.values(tables.ElfLotteryAtlas).filter(({ ItemNo }) => rareOf(ItemNo) === rare);
  const rewards: Reward[] = [{ tagtype: 'item', no: pick(born.map(({ ItemNo }) => [ItemNo, 1] as const)), count: 1 }];
  if (RewardNum) rewards.push({ tagtype: 'item', no: tables.HatchConf.GetItem, count: RewardNum });
  delete pits[pos];
  did(player, 'hatch');
  return { pos, item_no: egg, rinfo: handOver(player, addUp(rewards)) };
}

export default handlers({
  enters(player) {
    tellDone(player);
    // Finished eggs are covered by `tellDone` above; just the others need a timer.
    for (const egg of Object.values(player.state.hatch.pits)) if (!isOver(player, egg)) wait(player, egg);
  },
  everyMinute: tellDone,

  1504: infoOf,

  1503: (player, { pos, item_no }) => {
    lay(player, pos, item_no);
    return { pos, item_no };
  },

  1513: (player, { pos }) => {
    const egg = player.state.hatch.pits[pos];
    if (!egg || !isOver(player, egg)) refuse(1301);
    const born = burst(player, pos);
    tellDone(player);
    return born;
  },

  1608: (player) => {
    // The finished pits are listed before the first `burst`, which deletes from `pits`.
    const { pits } = player.state.hatch, done = PITS.filter((pos) => pits[pos] && isOver(player, pits[pos]));
    if (!done.length) refuse(1301);
    const ainfo = done.map((pos) => burst(player, pos));
    tellDone(player);
    return { ainfo };
  },

  /** Some eggs become better ones. */
  1514: (player, { item_no, amount }) => {
    const { MergeItemNo, MergeCnt = 0 } = eggs()[item_no] ?? refuse(213);
    // Written as a negation so that a missing amount or NaN is refused too; `amount <= 0` would be
    // false for both.
    if (!MergeItemNo || !(amount > 0)) refuse(213);
    // `amount` counts the better eggs: 2 of them at a `MergeCnt` of 3 take 6 eggs.
    take(player, item_no, amount * MergeCnt);
    give(player, MergeItemNo, amount);
    return { item_no, amount };
  },

  2510: (player, { onekey_item = [] }) => {
    const { hatch } = player.state, known = new Set(Object.keys(eggs()).map((no) => rareOf(Number(no))));
    // An empty choice is refused, and so is a rarity that no egg has.
    if (!onekey_item.length || onekey_item.some((rare) => !known.has(rare))) refuse(213);
    hatch.oneKey = [...new Set(onekey_item)];
    return { onekey_item: hatch.oneKey };
  },

  /** The best eggs first. */
  2511: (player) => {
    const { pits, oneKey } = player.state.hatch, free = PITS.filter((pos) => isOpen(player, pos) && !pits[pos]);
    const kinds = Object.keys(eggs()).map(Number).filter((no) => oneKey.includes(rareOf(no))).sort((a, b) => rareOf(b) - rareOf(a));
    // Each kind is repeated as often as he has it, then the list is cut to the free pits. With 3
    // pits free, 2 eggs of rarity 6 and 5 of rarity 4, both of the first and one of the second are
    // laid.
    const laid = kinds.flatMap((no) => Array<number>(Math.min(free.length, amountOf(player, no))).fill(no)).slice(0, free.length);
    // 211 means that there was room but no fitting egg, 1300 that no pit was free.
    if (!laid.length) refuse(free.length ? 211 : 1300);
    laid.forEach((no, i) => lay(player, free[i]!, no));
    return {};
  },
});
