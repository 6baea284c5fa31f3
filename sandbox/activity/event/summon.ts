/*
 * Draws rewards with a chosen hero or spirit, the heart, as the main prize. A request is paid for
 * first, then each draw either hits the pool or brings the heart, and the number of draws opens
 * goals with further rewards. Two counters run side by side: drawn only grows and serves the
 * goals, while since falls back to 0 with each heart and makes one certain in time. The heart can
 * be changed at any moment without touching either counter.
 */
import { drawReward, type Reward, showRewards } from '../../bag/rewards';
import { spend } from '../../bag/spend';
import { tables } from '../../data';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { gain, pay } from '../../role/role';
import { gives, handlers } from '../../rules';
import { Activity } from '../Activity';
import { type Chance, hitBy, ratesOf, showDrawn, throwDice } from '../pool';

interface Own {
  /** A hero, or a spirit by its item. */
  heart: number;
  drawn: number;
  /** Draws since the heart came last. */
  since: number;
  free: number;
  /** Draws for diamonds. */
  paid: number;
  taken: number[];
}

const TICKET = 193050;
const [FREE, FOR_ITEM, FOR_DIAMONDS] = [1, 2, 3];
const FREE_DRAWS = 3;
const MOST_PAID = 50;
/**
 * Also the list of allowed sizes: a request for any number other than 1 or 10 finds no price and
 * is refused.
 */
const PRICES: Readonly<Record<number, number>> = { 1: 240, 10: 2300 };
/** What is sold for the diamonds; the draw comes with it. */
const AURA = 5000;
const RESULT = 4;

/**
 * This is only told to the client. The draw itself gives the heart when the pool is not hit; the
 * weights of the pool add up to 9600, which with these 400 makes 10000.
 */
const HEART_RATE = 400;
/** The heart comes with this draw at the latest. */
const SURE = 40;
const heroes = [1012, 1023, 1001, 1002, 1003, 1006, 1007, 1010];
const spirits = [110003, 110004];
const [newHeroes, newSpirits] = [[1012, 1023], [110004]];
const pool: readonly Chance[] = [
  [13020, 600], [13021, 600], [13022, 600], [13023, 500], [13024, 500], [13025, 1800], [13026, 1500], [13027, 1500], [13028, 2000],
];
/** So many draws bring something more. */
const goals = [[10, 13000], [30, 13001], [60, 13002], [100, 13003], [150, 13004]] as const;
const State = { TAKEN: 1, OPEN: 2, READY: 3 } as const;

const isHero = (no: number) => heroes.includes(no);
const oneOf = (no: number): Reward =>
  isHero(no) ? { tagtype: 'hero', no, count: 1, rare: tables.HeroData[no]!.Rare } : { tagtype: 'item', no, count: 1 };

/**
 * Works out each goal from drawn and taken, with nothing stored about being ready. At 28 draws
 * with nothing taken, the goal of 10 is READY and that of 30 still OPEN.
 */
const goalsOf = ({ drawn, taken }: Own) =>
  goals.map(([need_chouka_num, reward_no], i) => {
    const gird_no = i + 1, get_state = taken.includes(gird_no) ? State.TAKEN : drawn >= need_chouka_num ? State.READY : State.OPEN;
    return { gird_no, get_state, now_chouka_num: drawn, need_chouka_num, reward_no, rinfo: drawReward(reward_no) };
  });
const readyOf = (own: Own) => goalsOf(own).filter(({ get_state }) => get_state === State.READY);

const begin = (own: Partial<Own> = {}): Own => ({ heart: 0, drawn: 0, since: 0, free: FREE_DRAWS, paid: 0, taken: [], ...own });

export const summon = new Activity({
  kind: 105, places: { capsule: 1, lantern: 6 },
  name: '限时召唤', own: begin, accounts: { rich: () => begin({ heart: 1012, drawn: 28, since: 28 }) }, ways: [273],
  reds: {
    21106: (_, { heart }) => !heart,
    35020: (_, own) => own.free > 0 || readyOf(own).length > 0,
  },
  // While no heart is chosen, 0 is no hero and so goes out as elf_no. The count left includes the
  // draw that brings the heart: after 28 draws without it, 40 - 28 = 12.
  tell: (_, own) => ({
    sixinfo: [...newHeroes, ...newSpirits].map(oneOf).concat([13023, 13024, 13028].flatMap(drawReward)), taskinfo: goalsOf(own),
    consume_itemno: TICKET, heart_leftcnt: SURE - own.since,
    ...(isHero(own.heart) ? { hero_no: own.heart, skill_no: tables.HeroData[own.heart]!.HeroSkill?.[0] ?? 0 } : { elf_no: own.heart }),
    left_freecnt: own.free, max_yuanbaocnt: MOST_PAID, left_yuanbaocnt: MOST_PAID - own.paid,
    consume_yuanbao: PRICES[1]!, tenconsume_yuanbao: PRICES[10]!, tenconsume_count: 10,
    hinfo: heroes.map((hero_no) => ({ hero_no, hero_rate: HEART_RATE })),
    einfo: spirits.map((elf_no, i) => ({ no: i + 1, elf_no, elf_rate: HEART_RATE })),
    newlyheros: newHeroes, newlyelfs: newSpirits, rinfo: ratesOf(pool),
  }),
  owed: (_, own) => readyOf(own).flatMap(({ rinfo }) => rinfo),
});

/** Who has chosen no heart gets any of the heroes in its place. */
function drawOne(own: Own): Reward[] {
  // The counter rises before it is compared, so after 39 misses the next draw makes 40, skips the
  // dice and brings the heart. Earlier draws bring it whenever hitBy finds nothing.
  const reward = ++own.since < SURE ? hitBy(pool, throwDice()) : undefined;
  if (reward) return drawReward(reward);
  own.since = 0;
  return [oneOf(own.heart || heroes[Math.floor(throwDice()) % heroes.length]!)];
}

/** Free draws go first, whatever was asked. */
function payFor(player: Player, own: Own, type: number, cnt: number): Reward[] {
  // Free draws must cover the whole request: with 3 left, one draw is free, but ten are paid in
  // full and the 3 remain. These do not count towards paid.
  if (own.free >= cnt) own.free -= cnt;
  else if (type === FREE) refuse(5300);
  else if (type === FOR_ITEM) spend(player, [{ tagtype: 'item', no: TICKET, count: cnt }]);
  else if (type === FOR_DIAMONDS) {
    // Checked before paying. After 41 paid draws, ten more would make 51 and are refused, while a
    // single one still goes through.
    if (own.paid + cnt > MOST_PAID) refuse(5301);
    pay(player, 'RealYuanBao', PRICES[cnt]!);
    own.paid += cnt;
    // The aura goes back to the caller to be shown along with the draws; ten draws bring 50000.
    return [{ tagtype: 'aura', count: AURA * cnt }];
  } else refuse(5300);
  return [];
}

export const aura = gives({ aura: (player, _, count) => gain(player, 'HeroExp', count) });

export default handlers({
  813: summon.answer,

  814(player, { type, cnt, ...question }) {
    const { tab, own } = summon.asked(player, question);
    if (!PRICES[cnt]) refuse(5300);
    // Payment stands first on purpose: a refusal there must come before drawOne moves since.
    const bought = payFor(player, own, type, cnt), drawn = Array.from({ length: cnt }, () => drawOne(own)).flat();
    own.drawn += cnt;
    showDrawn(player, [...drawn, ...bought], RESULT);
    return summon.told(player, tab);
  },

  815(player, { hero_no, ...question }) {
    const { tab, own } = summon.asked(player, question);
    if (![...heroes, ...spirits].includes(hero_no)) refuse(5302);
    own.heart = hero_no;
    return summon.told(player, tab);
  },

  1235(player, { gird_no, ...question }) {
    // Looks only among goals that are ready, so one that is taken, not reached or unknown is
    // refused alike.
    const { own } = summon.asked(player, question), goal = readyOf(own).find((one) => one.gird_no === gird_no) ?? refuse(5200);
    own.taken.push(gird_no);
    showRewards(player, goal.rinfo);
    summon.light(player);
    return { taskinfo: goalsOf(own) };
  },

  1236: (player, question) => ({ task: goalsOf(summon.asked(player, question).own) }),
});
