import type { SoulwarUpgrade } from '../../build/types/tables';
import { priceOfLevels } from '../../src/ui/order/orderPrice';
import { drawReward, payOut, type Reward } from '../bag/rewards';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { openFunctions } from '../main/functions';
import { refuse } from '../Refusal';
import { pay } from '../role/role';
import { giveDiamonds } from '../shop/orders';
import { sendLetter } from '../social/mail';

/** How far a player is in an order. */
export interface OrderWay {
  rounds: number;
  /** When the round has begun. A prepared account says how many seconds ago, as a number below 0. */
  start: number;
  points: number;
  isHigh: boolean;
  /** The levels whose rewards are taken. */
  low: number[];
  high: number[];
  /** He has been told that levels are sold. */
  isSaleTold: boolean;
}

export const newWay = (own: Partial<OrderWay> = {}): OrderWay =>
  ({ rounds: 1, start: 0, points: 0, isHigh: false, low: [], high: [], isSaleTold: false, ...own });

/** A level: what it brings on both sides. */
interface Grade {
  low: number;
  high: number;
}

interface OrderRules {
  name: string;
  func: number;
  /** What opens the high side, and what comes with it: levels and a reward. */
  goods: number;
  upGrade: number;
  bonus: number;
  /** How long a round is, and how long before its end levels are sold; in seconds. */
  length: number;
  sale: number;
  reds: { low: number; high: number; sale: number };
  kept(player: Player): OrderWay;
  /** The levels of a round, from the first one on, and what leads to each of them from 0 on. The first one is 1, or 0. */
  first?: 0;
  grades(rounds: number): readonly Grade[];
  steps(rounds: number): Readonly<Record<number, SoulwarUpgrade>>;
  /** Something has changed unasked. */
  tell(player: Player): void;
  begins?(player: Player): void;
  /** Points of tasks that are done and not taken: with the end of the round they count. */
  earned?(player: Player): number;
}

/** An order: a way of levels that points fill, with free and bought rewards, which begins anew after some weeks. */
export class OrderTrack {
  constructor(readonly rules: OrderRules) {}

  /** Where the player stands. When a round is over, what waited comes by mail. */
  of(player: Player): OrderWay {
    const { length, kept, begins } = this.rules, { now } = player.world, way = kept(player);
    const isFirst = !way.start;
    if (way.start <= 0) way.start += now;
    if (isFirst) begins?.(player);
    const past = Math.floor((now - way.start) / length);
    if (past > 0) this.beginAnew(player, way.rounds + past, way.start + past * length);
    return way;
  }

  isOpen(player: Player): boolean {
    return this.isThere(player);
  }

  /** The same, for those who may see it. */
  open(player: Player): OrderWay {
    return this.isOpen(player) ? this.of(player) : refuse(4501);
  }

  end(player: Player): number {
    return this.of(player).start + this.rules.length;
  }

  /** The level that the points make, and what is left of them. */
  levelOf({ rounds, points }: OrderWay): { lv: number; exp: number } {
    const steps = this.rules.steps(rounds);
    let lv = 0, exp = points;
    while (steps[lv] && exp >= steps[lv]!.MaxExp) exp -= steps[lv++]!.MaxExp;
    return { lv, exp: steps[lv] ? exp : 0 };
  }

  earn(player: Player, points: number): void {
    this.of(player).points += points;
    this.rules.tell(player);
    this.light(player);
  }

  /** What a level brings, or all that waits. */
  take(player: Player, only?: number): Reward[] {
    const ready = this.waiting(this.open(player)).filter(({ lv }) => only === undefined || lv === only);
    if (!ready.length) refuse(4502);
    return ready.flatMap(({ lv, taken, rewards }) => {
      taken.push(lv);
      return rewards();
    });
  }

  buyLevels(player: Player, count: number): void {
    const way = this.open(player), steps = this.rules.steps(way.rounds), { lv, exp } = this.levelOf(way);
    if (count < 1 || !steps[lv + count - 1] || this.end(player) - player.world.now > this.rules.sale) refuse(4503);
    const { diamonds, points } = priceOfLevels(steps, lv, exp, count);
    way.points += points;
    // The new levels are known before the diamonds are gone.
    this.rules.tell(player);
    pay(player, 'RealYuanBao', diamonds);
    this.light(player);
  }

  /** The high side, as `sells` has it. */
  get sale() {
    const { goods, upGrade, bonus, steps, tell } = this.rules;
    return {
      check: (player: Player) => void (this.open(player).isHigh && refuse(202)),
      deliver: (player: Player) => {
        const way = this.of(player), { lv, exp } = this.levelOf(way);
        if (way.isHigh) return giveDiamonds(player, goods);
        way.isHigh = true;
        way.points += priceOfLevels(steps(way.rounds), lv, exp, upGrade).points;
        payOut(player, drawReward(bonus));
        tell(player);
        this.light(player);
      },
    };
  }

  /** Lights the red points of what waits, and once that of the sale. */
  light(player: Player): void {
    if (!this.isOpen(player)) return;
    const way = this.of(player), { reds, sale } = this.rules, ready = this.waiting(way);
    for (const no of new Set([reds.low, reds.high])) {
      showRedTip(player, no, ready.some(({ side }) => reds[side] === no));
    }
    if (way.isSaleTold || this.end(player) - player.world.now > sale) return;
    way.isSaleTold = true;
    showRedTip(player, reds.sale, true);
  }

  /** Has the player come far enough for it? */
  protected isThere(player: Player): boolean {
    return openFunctions(player).includes(this.rules.func);
  }

  /** A round is over: what waited comes by mail, and another one begins. */
  protected beginAnew(player: Player, rounds: number, start: number): void {
    const { name, kept, begins, tell, reds, earned } = this.rules, way = kept(player);
    if (earned && this.isThere(player)) way.points += earned(player);
    const owed = this.waiting(way).flatMap(({ rewards }) => rewards());
    if (owed.length) sendLetter(player, '战令奖励补发', `本期${name}战令已结束，这是您尚未领取的奖励，请查收。`, owed);
    Object.assign(way, newWay({ rounds, start }));
    showRedTip(player, reds.sale, false);
    begins?.(player);
    tell(player);
  }

  /** The rewards of the levels that are reached, and not taken. */
  protected waiting(way: OrderWay) {
    const { lv: reached } = this.levelOf(way), { first = 1 } = this.rules;
    const sides = way.isHigh ? (['low', 'high'] as const) : (['low'] as const);
    return this.rules.grades(way.rounds).slice(0, reached + 1 - first).flatMap((grade, i) =>
      sides.filter((side) => !way[side].includes(i + first))
        .map((side) => ({ lv: i + first, side, taken: way[side], rewards: () => drawReward(grade[side]) })));
  }
}
