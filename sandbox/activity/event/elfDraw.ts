/*
 * Runs a paid draw: each draw costs one `BELL` and brings either something from the pool or the
 * spirit the player has chosen. The record `Own` carries that choice, the total of draws, the
 * draws since the last spirit and the goals already claimed. The handlers change this record in
 * place and then call `light`, because a goal reached or claimed changes what `reds` answers.
 * Goals that are reached but not claimed are also what `owed` draws rewards for.
 */
import { drawReward, handOver, type Reward, showRewards } from '../../bag/rewards';
import { spend } from '../../bag/spend';
import { tables } from '../../data';
import { some } from '../../people/people';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { Activity } from '../Activity';
import { type Chance, hitBy, ratesOf, throwDice } from '../pool';

interface Own {
  spirit: number;
  /**
   * Grows with every draw and is not reset by a spirit; the goals are measured against it.
   */
  drawn: number;
  /**
   * Between requests this stays from 0 to 49. The rich account starts at 45, so its fifth draw
   * brings the spirit at the latest.
   */
  since: number;
  /**
   * Holds the draw counts of claimed goals (5, 20, 50), not their reward numbers.
   */
  taken: number[];
}

const BELL = 193057;
const spirits = [110003, 110004];
/**
 * Only told to the client. The pool weights add up to 9700, and with these 300 the rates told make
 * 10000, so change both together.
 */
const SPIRIT_RATE = 300;
/** The spirit comes with this draw at the latest. */
const SURE = 50;
const pool: readonly Chance[] = [[13180, 1000], [13181, 2500], [13182, 1500], [13183, 2000], [13184, 1700], [13185, 1000]];
const goals = [[5, 13190], [20, 13191], [50, 13192]] as const;

const spiritOf = (no: number): Reward => ({ tagtype: 'item', no, count: 1 });
const goalsOf = ({ taken }: Own) => goals.map(([drawCount, reward_no]) => ({ drawCount, reward_no, is_taken: taken.includes(drawCount) }));
const readyOf = ({ drawn, taken }: Own) => goals.filter(([need]) => drawn >= need && !taken.includes(need));
const begin = (own: Partial<Own> = {}): Own => ({ spirit: spirits[0]!, drawn: 0, since: 0, taken: [], ...own });

export const elfDraw = new Activity({
  kind: 165, places: { capsule: 7 }, name: '灵宠寻踪', own: begin, accounts: { rich: () => begin({ drawn: 19, since: 45 }) }, ways: [278],
  reds: { 35023: (_, own) => readyOf(own).length > 0 },
  tell: (_, own) => ({
    drawCount: own.drawn, luckyValue: own.since, maxLucky: SURE, elf_no: own.spirit, elfs: spirits,
    drawCost: [{ tagtype: 'item', no: BELL, count: 1 }], goals: goalsOf(own),
    rates: [{ ...spiritOf(own.spirit), show_rewardrate: SPIRIT_RATE }, ...ratesOf(pool)],
  }),
  owed: (_, own) => readyOf(own).flatMap(([, reward]) => drawReward(reward)),
});

const line = (name: string, no: number) => `|C=0xfdc44a&T=${name}|寻到了|C=0xff7a6a&T=${tables.ItemData[no]!.ItemName}|`;

function drawOne(player: Player, own: Own): Reward[] {
  // The count goes up before the test: at 49 it becomes 50, no dice are thrown and the spirit
  // comes. Below that, a throw that hits nothing in the pool brings the spirit too.
  const reward = ++own.since < SURE ? hitBy(pool, throwDice()) : undefined;
  if (reward) return drawReward(reward);
  own.since = 0;
  player.push(2140, { selfNotices: [line(player.state.role.texts.Name ?? '', own.spirit)], serverNotices: [] });
  return [spiritOf(own.spirit)];
}

export default handlers({
  2139(player, question) {
    player.push(2140, { selfNotices: [], serverNotices: some(8, 165).map(({ name }, i) => line(name, spirits[i % spirits.length]!)) });
    return elfDraw.answer(player, question);
  },

  /** The client shows what it brings. */
  2138(player, { drawCount: count, ...question }) {
    const { own } = elfDraw.asked(player, question);
    if (count !== 1 && count !== 10) refuse(5300);
    spend(player, [{ tagtype: 'item', no: BELL, count }]);
    // All draws are made before the first reward is handed over, and each reward is handed over on
    // its own.
    const rinfo = Array.from({ length: count }, () => drawOne(player, own)).flat().flatMap((one) => handOver(player, [one]));
    own.drawn += count;
    elfDraw.light(player);
    return { drawCount: own.drawn, luckyValue: own.since, rinfo };
  },

  2137(player, { elf_no }) {
    const [tab] = elfDraw.tabs(player);
    if (!tab || !spirits.includes(elf_no)) return refuse(5302);
    // `since` stays as it is, so draws already made count towards the newly chosen spirit.
    elfDraw.ownOf(player, tab).spirit = elf_no;
    return { elf_no };
  },

  2141(player, { drawCount, ...question }) {
    const { own } = elfDraw.asked(player, question), [need, reward] = readyOf(own).find(([draws]) => draws === drawCount) ?? refuse(5200);
    own.taken.push(need);
    showRewards(player, drawReward(reward));
    elfDraw.light(player);
    return { goals: goalsOf(own) };
  },
});
