/*
 * Runs the temple challenges: it sets up the guards of a level, books a win, keeps the boxes won
 * and hands out what is in them, along with the rewards for first passes. A battle and a sweep
 * both end in win, which only stores boxes in the player's state; open takes them out later and
 * works out their contents from the reward number. Whatever changes chances, best wins or taken
 * rewards calls tellReds afterwards, so that the red tips follow the state.
 */
import type { fatetemple as asked, sent } from '../../../build/types/messages';
import { Func } from '../../../src/gate/Func';
import { doubled } from '../../activity/doubleDays';
import { drawReward, handOver, type Reward, showRewards } from '../../bag/rewards';
import { type Foe, monsters } from '../../battle/foes';
import { fights } from '../../battle/modes';
import { tables } from '../../data';
import { openFunctions } from '../../main/functions';
import { showRedTips } from '../../main/redTips';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { gameDay } from '../days';
import {
  bestIn, canFight, chances, isFree, isOpen, isUnlocked, keyOf, layerIn, levelOf, LEVELS, openFor, PERFECT, ratingOf, TEMPLES, today,
  useChance,
} from './levels';
import { firstOf, passesOf, playersOf, recordsOf, waiting } from './passers';

const FIRST = { temple: TEMPLES[0]!, level: 1 };
const Red = { CHANCES: 22301, OWN: 22303, FIRST: 22305 } as const;
/** What the server says in passing. */
const NOTICE = 2;

// Boxes

const templeOf = (rewardNo: number) => Math.floor(rewardNo / 1000);

/**
 * Takes apart the number that win has put together: 101171 is temple 101, level 17 (10117 % 100)
 * and rating 1. The rating's row then names the column of the level's row that lists the items.
 * This holds while levels stay below 100 and ratings below 10.
 */
function contents(rewardNo: number): Reward[] {
  const level = Math.floor(rewardNo / 10) % 100, { Rating } = tables.FateTempleRating[rewardNo % 10]!;
  return levelOf(templeOf(rewardNo), level)[Rating].map((no) => ({ tagtype: 'item', no, count: 1 }));
}

function win(player: Player, temple: number, level: number, rating: number, count = 1): sent.battle.TempleBox[] {
  const own = today(player), rewardNo = temple * 1000 + level * 10 + rating;
  const boxes = Array.from({ length: count }, () => ({ id: ++own.lastId, rewardNo }));
  own.boxes.push(...boxes);
  return boxes;
}

function open(player: Player, temple: number, boxes: readonly sent.battle.TempleBox[]): sent.fatetemple.S2c_open_boxes {
  const own = today(player);
  // Boxes are compared as objects, so callers must pass the very ones from the state, as unseen
  // gives them. They leave the state before the push, so today_box is reckoned without them.
  own.boxes = own.boxes.filter((box) => !boxes.includes(box));
  player.push(3629, overInfo(player));
  const openOne = (rewardNo: number) => handOver(player, doubled(player, contents(rewardNo)));
  return { temple, boxes: boxes.map(({ id, rewardNo }) => ({ id, rewardNo, rinfo: openOne(rewardNo) })) };
}

const unseen = (player: Player, temple: number) => player.state.fatetemple.boxes.filter(({ rewardNo }) => templeOf(rewardNo) === temple);

/** Each open temple where the player has passed a level has a box for him once a day. */
const hasDaily = (player: Player, temple: number) =>
  isOpen(player.world, temple) && layerIn(player, temple) > 0 && !today(player).opened.includes(temple);

// What the player is told

const overInfo = (player: Player): sent.fatetemple.S2c_over_info => ({
  list: TEMPLES.map((temple) => ({
    temple, open: isOpen(player.world, temple) ? 1 : 0, time: openFor(player.world, temple),
    today_box: hasDaily(player, temple) || unseen(player, temple).length ? 1 : 0, layer: layerIn(player, temple),
  })),
});

const infoOf = (player: Player, temple: number): sent.fatetemple.S2c_info => ({
  temple, ...chances(player), maxLevel: LEVELS.findLast((level) => isUnlocked(player, temple, level))!,
  levels: LEVELS.map((level) => ({ level, bestRating: bestIn(player, temple, level)?.rating ?? 0 })),
});

function tellReds(player: Player) {
  const isThere = openFunctions(player).includes(Func.FATE_TEMPLE), { own, first } = waiting(player);
  showRedTips(player, { [Red.CHANCES]: isThere && isFree(player), [Red.OWN]: isThere && own, [Red.FIRST]: isThere && first });
}

function tellDay(player: Player) {
  today(player);
  player.push(2290, { fateTemple_nos: { fateTemple_no: TEMPLES.filter((temple) => isOpen(player.world, temple)) } });
  tellReds(player);
}

// Battles

/** Monsters that guard boxes: the faster they fall, the more is in them. The first win brings two. */
function templeFoe(player: Player, { temple, level }: asked.C2s_battle = FIRST): Foe {
  if (!isUnlocked(player, temple, level)) refuse(4040);
  if (!isOpen(player.world, temple)) refuse(2101);
  if (!canFight(player)) refuse(4041);
  // Remembered from the start, because outcome runs at the end of the battle and compares the two.
  const wasFree = isFree(player);
  return {
    ...monsters(4 * (level - 1) + TEMPLES.indexOf(temple)),
    prize: [],
    // A chance is used only from here on, after a win, so a lost battle costs nothing.
    outcome(isWon, seconds) {
      if (!isWon) return {};
      // A sweep may have used up the last chance: nobody spends a ticket unasked.
      if (!canFight(player) || (wasFree && !isFree(player))) {
        player.push(2, { type: NOTICE, msg: '今日免费次数已用完，本次没有获得宝箱' });
        return {};
      }
      useChance(player);
      // The entry is replaced and not changed, so before still tells below whether this was the
      // first win. A faster win of the same rating keeps its old time: 12 seconds after 15 renews
      // seconds but not at.
      const { best } = today(player), key = keyOf(temple, level), before = best[key], rating = ratingOf(seconds);
      if (!before || seconds < before.seconds) {
        best[key] = { rating, seconds, at: before?.rating === rating ? before.at : player.world.now };
      }
      const boxes = win(player, temple, level, rating, before ? 1 : 2);
      tellReds(player);
      return { fateTempleResult: { temple, level, boxes } };
    },
  };
}

/** Takes the reward for a first pass, once. */
function take(player: Player, taken: number[], key: number, rewardNo: number) {
  if (taken.includes(key)) refuse(3009);
  // This is the list in the player's state. The key goes in before the reward is drawn, and
  // tellReds must follow it to see the reward as taken.
  taken.push(key);
  showRewards(player, drawReward(rewardNo));
  tellReds(player);
}

export const battles = fights({ 40: { asked: 1111, foe: templeFoe } });

export default handlers({
  enters: tellDay,

  everyMinute(player) {
    if (player.state.fatetemple.day === gameDay(player.world)) return;
    tellDay(player);
    player.push(3629, overInfo(player));
  },

  /** He may ask before the minute tells of a new day. */
  3620(player) {
    tellDay(player);
    return overInfo(player);
  },

  // A temple without a level 1 is refused by levelOf; otherwise its row is truthy and the
  // expression yields the temple.
  3621: (player, { temple }) => infoOf(player, levelOf(temple, 1) && temple),

  3622(player, { temple, level }) {
    const best = bestIn(player, temple, level);
    // A perfect win implies that the level was passed, so isUnlocked is not asked here. Unlike the
    // end of a battle, a sweep may spend a ticket.
    if (best?.rating !== PERFECT) return refuse(4042);
    if (!isOpen(player.world, temple)) refuse(2101);
    if (!canFight(player)) refuse(4041);
    useChance(player);
    tellReds(player);
    return { temple, level, elapse: best.seconds, boxes: win(player, temple, level, PERFECT) };
  },

  1115(player, { temple, ids = [] }) {
    const asked = unseen(player, temple).filter(({ id }) => ids.includes(id));
    // All or nothing: an id that is unknown, already opened or of another temple makes the counts
    // differ. So does a repeated one, as [5, 5] finds one box for two ids.
    if (!asked.length || asked.length !== ids.length) refuse(3009);
    return open(player, temple, asked);
  },

  3628(player, { temple }) {
    const level = layerIn(player, temple);
    if (hasDaily(player, temple)) {
      // Marked before the box is made, so that it comes once a day; the box is then opened with
      // the rest. Since hasDaily wants a passed level, the best win read next exists.
      today(player).opened.push(temple);
      win(player, temple, level, bestIn(player, temple, level)!.rating);
    }
    const boxes = unseen(player, temple);
    return boxes.length ? open(player, temple, boxes) : refuse(3009);
  },

  3623: (player, { temple }) => passesOf(player, levelOf(temple, 1) && temple),

  3624(player, { temple, level }) {
    if (bestIn(player, temple, level)?.rating !== PERFECT) refuse(4043);
    take(player, player.state.fatetemple.own, keyOf(temple, level), levelOf(temple, level).RoleFirstRewardNo);
    return passesOf(player, temple);
  },

  3625(player, { temple, level }) {
    const { FirstRewardNo } = levelOf(temple, level);
    // Up to the highest level that others have reached, firstOf answers with one of them, so the
    // player need not have passed it himself; beyond that he must.
    if (!firstOf(player, temple, level)) refuse(4043);
    take(player, player.state.fatetemple.first, keyOf(temple, level), FirstRewardNo);
    return passesOf(player, temple);
  },

  3626: (_, { temple }) => recordsOf(levelOf(temple, 1) && temple),
  3627: (_, { temple, level }) => ({ players: playersOf(temple, levelOf(temple, level) && level) }),
});
