/*
 * Offers battles by type and level with a daily number of free attempts and paid ones after that,
 * plus sweeps that collect rewards for levels already won. A request passes the checks for the
 * level and the price; a won battle or a sweep then uses attempts through useOne, and changed
 * pushes the new picture and the red tips. The counters in state belong to one day, so they are
 * reached through today, which empties them when the day has turned. The hardest level won decides
 * which level opens next and what may be swept.
 */
import type { ectypedaily, sent } from '../../build/types/messages';
import { MAIN_TOWER } from '../../src/pve/tower/TowerConst';
import { doubled } from '../activity/doubleDays';
import { drawReward, showRewards } from '../bag/rewards';
import { type Foe, monsters } from '../battle/foes';
import { fights } from '../battle/modes';
import { tables } from '../data';
import { openFunctions } from '../main/functions';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf, pay } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';
import { countUse, Daily } from '../welfare/find';
import { gameDay } from './days';

declare module '../slice' {
  interface State {
    realm: {
      /** By type: the hardest level won. */
      won: Record<number, number>;
      /** The attempts of that day, by type; 0 for a day that has not begun. */
      day: number;
      used: Record<number, number>;
      bought: Record<number, number>;
      /** The types that are not swept with the others. */
      left: number[];
    };
  }
}

const none = { won: {}, day: 0, used: {}, bought: {}, left: [] };

export const realm = slice('realm', () => none, {
  rich: () => ({ ...none, won: { 1: 4, 2: 3, 3: 2 }, used: { 2: 2 } }),
});

const FIRST = { ectype_type: 1, ectype_lev: 1 };
const SWEEP_RED = 19107;
/**
 * Gives one red tip per type, so type 2 lights 19102, while SWEEP_RED is shared by all types.
 */
const redOf = (type: number) => 19100 + type;
const ALL_CHOSEN = 2;

const TYPES = Object.keys(tables.EctypeDailyBaseData).map(Number);
/**
 * An unknown type is refused here with 9006, so callers can read fields of the row without
 * checking it.
 */
const baseOf = (type: number) => tables.EctypeDailyBaseData[type] ?? refuse(9006);
const levelOf = (type: number, lev: number) => tables.EctypeDailyLevData[type]?.[lev] ?? refuse(9006);
const wonOf = ({ state }: Player, type: number) => state.realm.won[type] ?? 0;

/**
 * Rolls the counters over lazily: when the stored day is set and differs from the current one,
 * used and bought are replaced by empty records, while won and left stay. It returns the live
 * state object, so useOne can raise a counter through it. Reading the counters directly after
 * midnight would show yesterday's numbers.
 */
function today({ state: { realm }, world }: Player) {
  const day = gameDay(world);
  if (realm.day && realm.day !== day) Object.assign(realm, { used: {}, bought: {} });
  realm.day = day;
  return realm;
}

/**
 * Paid attempts are counted in bought and leave this number alone. With FreeNum 2 and two used it
 * gives 0, whatever was bought.
 */
const freeOf = (player: Player, type: number) => baseOf(type).FreeNum - (today(player).used[type] ?? 0);

/** What a level waits for: 1 the one before, 2 the tower, 3 the player's level, 4 his strength. */
function barsOf(player: Player, type: number, lev: number): number[] {
  const { Grade = 0, Score = 0, TowerLv = 0 } = levelOf(type, lev).OpenType, won = wonOf(player, type);
  // A level that was won stays open, even if the player would no longer meet its other conditions.
  if (lev <= won) return [];
  const isShut = [
    lev > won + 1, (player.state.tower.lv[MAIN_TOWER] ?? 0) < TowerLv,
    numberOf(player, 'Grade') < Grade, numberOf(player, 'CamMaxScore') < Score,
  ];
  // The position in isShut makes the code, so the order of the four tests matters: shut, open,
  // open, shut gives [1, 4].
  return isShut.flatMap((shut, i) => (shut ? [i + 1] : []));
}

function ectype(player: Player, type: number): sent.ectypedaily.Ectype {
  const won = wonOf(player, type);
  return {
    ectype_type: type, free_battle_cnt: freeOf(player, type), buy_cnt: today(player).bought[type] ?? 0, one_key: won ? 1 : 0,
    levels: Object.keys(tables.EctypeDailyLevData[type]!).map(Number).map((lev) => {
      const open_state = barsOf(player, type, lev);
      // Both flags say yes with 2 and no with 1, unlike one_key above, which uses 1 and 0.
      return { ectype_lev: lev, open_state, is_open: open_state.length ? 1 : 2, is_sweep: lev <= won ? 2 : 1 };
    }),
  };
}

const allOf = (player: Player) => ({ ectypes: TYPES.map((type) => ectype(player, type)) });

function tellReds(player: Player) {
  // A type is lit when its function is open and a free attempt is left; paid attempts light
  // nothing. The sweep tip also needs a win in one of these types, since a type without a win
  // cannot be swept.
  const open = openFunctions(player), free = TYPES.filter((type) => open.includes(baseOf(type).FuncOpenNo) && freeOf(player, type) > 0);
  for (const type of TYPES) showRedTip(player, redOf(type), free.includes(type));
  showRedTip(player, SWEEP_RED, free.some((type) => wonOf(player, type) > 0));
}

function changed(player: Player) {
  player.push(463, allOf(player));
  tellReds(player);
}

// Attempts

/** What the next attempt costs; nothing while one is free. */
function priceOf(player: Player, type: number): [money: string, amount: number][] {
  if (freeOf(player, type) > 0) return [];
  // The price row is picked by how many were bought today, and the last row holds for all later
  // ones. If the rows run from 0 to 3, the sixth purchase (bought is 5) still costs what row 3
  // says.
  const rows = tables.EctypeDailyBuyData[baseOf(type).BuyNo]!, last = Math.max(...Object.keys(rows).map(Number));
  return Object.entries(rows[Math.min(last, today(player).bought[type] ?? 0)]!.NeedItem);
}

function useOne(player: Player, type: number) {
  // The price must be read before the counter rises, because it decides which counter that is and
  // which row is paid. An empty price means the attempt is free and goes to used.
  const price = priceOf(player, type), count = price.length ? today(player).bought : today(player).used;
  for (const [money, amount] of price) pay(player, money, amount);
  count[type] = (count[type] ?? 0) + 1;
  if (type === FIRST.ectype_type) countUse(player, Daily.REALM);
}

/** Who guards a level. Only a win uses up an attempt, but the player must be able to pay it. */
function realmFoe(player: Player, { ectype_type: type, ectype_lev: lev }: ectypedaily.C2s_Battle = FIRST): Foe {
  if (barsOf(player, type, lev).length) refuse(2111);
  // This and costs are functions because they are evaluated again in counts, when the price may
  // have changed.
  const canPay = () => priceOf(player, type).every(([money, amount]) => numberOf(player, money) >= amount);
  if (!canPay()) refuse(201);
  // The price at the start is kept in told. If an attempt was free then, told is 0; once the free
  // ones are swept away and the next costs 50, costs() exceeds told and the battle no longer
  // counts.
  const costs = () => priceOf(player, type).reduce((sum, [, amount]) => sum + amount, 0), told = costs();
  // The number of the monsters comes from level and type: level 2 of type 1 gives 3 * 1 + 1 = 4.
  // Numbers of different levels stay apart as long as types run from 1 to 3. The prize is drawn
  // now, before the outcome is known.
  return {
    ...monsters(3 * (lev - 1) + type), prize: doubled(player, drawReward(levelOf(type, lev).RewardNo)),
    // Meanwhile he may have swept away the free attempts, or spent his money: nobody pays more than he was told.
    counts: () => canPay() && costs() <= told,
    ended(isWon) {
      if (!isWon) return;
      useOne(player, type);
      // Winning an easier level again must not lower the record: with 4 won, a win at 2 leaves 4.
      player.state.realm.won[type] = Math.max(lev, wonOf(player, type));
      changed(player);
    },
  };
}

// Sweeping

/** Uses up what is free, at the hardest levels that were won. */
function sweepFree(player: Player, types: readonly number[]) {
  const rewards = types.filter((type) => wonOf(player, type)).flatMap((type) => {
    // The count is fixed before the loop because useOne lowers what freeOf returns. As it covers
    // just the free attempts, nothing in the loop costs money.
    const { RewardNo } = levelOf(type, wonOf(player, type)), count = freeOf(player, type);
    for (let i = 0; i < count; i++) useOne(player, type);
    return Array.from({ length: count }, () => drawReward(RewardNo)).flat();
  });
  // Nothing won yet or no free attempt left both end in an empty list and are refused.
  return rewards.length ? rewards : refuse(2113);
}

function sweepOne(player: Player, type: number, lev: number) {
  // Level 0, which the handler fills in when none is sent, is refused here too. Unlike sweepFree,
  // this sweep may go on to a paid attempt.
  if (lev < 1 || lev > wonOf(player, type)) refuse(2112);
  useOne(player, type);
  return drawReward(levelOf(type, lev).RewardNo);
}

/**
 * State keeps the types that are left out, so the flag is reversed: a type in left is told as 0,
 * and a type nobody has touched counts as chosen.
 */
const choices = ({ state }: Player) => ({
  sweep_type: TYPES.map((ectype_type) => ({ ectype_type, sweep_state: state.realm.left.includes(ectype_type) ? 0 : 1 })),
});

export const battles = fights({ 19: { asked: 461, foe: realmFoe } });

export default handlers({
  enters(player) {
    // Rolls the day over even when no function is open, in which case tellReds would not reach the
    // counters.
    today(player);
    tellReds(player);
  },

  everyMinute(player) {
    // The comparison must come before tellReds, which can set the stored day through freeOf.
    // Building the message rolls the day over as well, so the push carries fresh counters and is
    // not repeated in the next minute.
    if (player.state.realm.day !== gameDay(player.world)) player.push(463, allOf(player));
    tellReds(player);
  },

  2289: allOf,

  464(player, { sweep_type, ectype_type: type = 0, ectype_lev: lev = 0 }) {
    const chosen = TYPES.filter((one) => !player.state.realm.left.includes(one));
    // A sweep_type of 0 sweeps one level, 2 sweeps the chosen types, and other values sweep the
    // free attempts of the single type sent.
    const rewards = sweep_type ? sweepFree(player, sweep_type === ALL_CHOSEN ? chosen : [type]) : sweepOne(player, type, lev);
    showRewards(player, doubled(player, rewards));
    changed(player);
    return {};
  },

  1818: choices,

  1819(player, { sweep_type = [] }) {
    const { realm } = player.state;
    for (const { ectype_type, sweep_state } of sweep_type) {
      if (!TYPES.includes(ectype_type)) refuse(9006);
      // Taking the type out first keeps left free of duplicates when the same type is switched off
      // twice.
      const others = realm.left.filter((one) => one !== ectype_type);
      realm.left = sweep_state ? others : [...others, ectype_type];
    }
    return choices(player);
  },
});
