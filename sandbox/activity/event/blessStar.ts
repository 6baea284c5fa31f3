import { drawReward, handOver, payOut, type Reward } from '../../bag/rewards';
import { spend } from '../../bag/spend';
import { tables } from '../../data';
import { some } from '../../people/people';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { Activity } from '../Activity';
import { DAILY, newTasks, type PaidTasks } from '../dailyTasks';
import { ALL, throwDice } from '../pool';

interface Own extends PaidTasks {
  /** The place of the wish, from 1 on; 0 before. */
  wish: number;
  /** So often each wish has come true. */
  come: number[];
  round: number;
  /** Draws since a wish came true, and since a lucky prize. */
  wishing: number;
  waiting: number;
  won: string[];
}

const STAR = 193056;
const [WISHES, LUCK] = [1, 2];
const COMMON = 13070;
/** The wish comes with this draw at the latest, and a lucky prize with that one. */
const [SURE_WISH, SURE_LUCK] = [30, 10];
const KEPT = 30;
/** From which round on a wish can be chosen, and how often. */
const rules = [
  { round: 0, most: 0 }, { round: 0, most: 3 }, { round: 0, most: 2 }, { round: 1, most: 1 }, { round: 2, most: 1 }, { round: 3, most: 1 },
];

const poolOf = (pool: number) => tables.ThemeactivityFuXingDrawPool[pool - 1]!;
const prizeOf = ({ ItemNo: no, ItemCnt: count }: { ItemNo: number; ItemCnt: number }): Reward => ({ tagtype: 'item', no, count });
const isOpen = ({ round, come }: Own, wish: number) => {
  const rule = rules[wish - 1];
  return !!rule && rule.round <= round && (!rule.most || come[wish - 1]! < rule.most);
};
const line = (name: string, { no = 0, count }: Reward) => `|C=0xfdc44a&T=${name}|的心愿|C=0xff7a6a&T=${tables.ItemData[no]!.ItemName}×${count}|实现了`;

const begin = (own: Partial<Own> = {}): Own =>
  ({ wish: 0, come: rules.map(() => 0), round: 0, wishing: 0, waiting: 0, won: [], day: 0, paid: 0, ...own });

export const blessStar = new Activity({
  kind: 206, places: { capsule: 3 }, name: '祈愿福星', own: begin, ways: [275],
  accounts: { rich: () => begin({ wish: 1, wishing: 28, round: 1, come: [1, 0, 0, 0, 0, 0] }) },
  reds: { 35051: (_, own) => !own.wish },
  tell: (_, own) => ({
    one_item_no: STAR, one_item_cnt: 1, super_pool_id: WISHES, luck_pool_id: LUCK, common_pool_id: COMMON,
    sr_pool: poolOf(WISHES).map(({ ItemNo: item_no, ItemCnt: item_cnt }, i) => (
      { pos: i + 1, item_no, item_cnt, now_cnt: own.come[i]!, max_cnt: rules[i]!.most, round: rules[i]!.round })),
    ...(own.wish && { sr_item_np: poolOf(WISHES)[own.wish - 1]!.ItemNo }),
    self_round: own.round, super_value: own.wishing, max_super_value: SURE_WISH, luck_value: own.waiting, max_luck_value: SURE_LUCK,
  }),
});

/** After the last time of a wish the rest of ten draws goes for the rarest that is open. */
const wishOf = (own: Own) => own.wish || rules.findLastIndex((_, i) => isOpen(own, i + 1)) + 1;

/** A wish that comes true begins the next round; one that cannot come any more is forgotten. */
function comeTrue({ state }: Player, own: Own, wish: number): Reward[] {
  const prize = prizeOf(poolOf(WISHES)[wish - 1]!);
  own.come[wish - 1]!++;
  own.round++;
  own.wishing = 0;
  own.won = [...own.won, line(state.role.texts.Name ?? '', prize)].slice(-KEPT);
  if (!isOpen(own, own.wish)) own.wish = 0;
  return [prize];
}

function drawOne(player: Player, own: Own): Reward[] {
  let dice = throwDice();
  const wish = wishOf(own), isCome = ++own.wishing >= SURE_WISH || dice < poolOf(WISHES)[wish - 1]!.Rate;
  const come = isCome ? comeTrue(player, own, wish) : [];
  // A lucky prize that is due comes beside it.
  if (++own.waiting < SURE_LUCK && isCome) return come;
  dice -= poolOf(WISHES)[0]!.Rate;
  const luck = poolOf(LUCK), all = luck.reduce((sum, { Rate }) => sum + Rate, 0);
  if (own.waiting < SURE_LUCK && dice >= all) return drawReward(COMMON);
  own.waiting = 0;
  dice = (throwDice() / ALL) * all;
  return [...come, prizeOf(luck.find(({ Rate }) => (dice -= Rate) < 0) ?? luck[0]!)];
}

export default handlers({
  2701: blessStar.answer,

  2702(player, { pos, ...question }) {
    const { tab, own } = blessStar.asked(player, question);
    if (!isOpen(own, pos)) refuse(5302);
    own.wish = pos;
    return blessStar.told(player, tab);
  },

  /** The client shows what it brings. */
  2703(player, { count, ...question }) {
    const { own } = blessStar.asked(player, question);
    if (count !== 1 && count !== 10) refuse(5300);
    if (!own.wish) refuse(5303);
    spend(player, [{ tagtype: 'item', no: STAR, count }]);
    return { rinfo: Array.from({ length: count }, () => drawOne(player, own)).flat().flatMap((one) => handOver(player, [one])) };
  },

  2704(player, question) {
    const wishes = poolOf(WISHES);
    return {
      self_record: blessStar.asked(player, question).own.won,
      server_record: some(12, 206).map(({ name }, i) => line(name, prizeOf(wishes[i % wishes.length]!))),
    };
  },

  /** The first daily task of a day brings a star. */
  claimed(player, type) {
    const [tab] = blessStar.tabs(player);
    if (type !== DAILY || !tab) return;
    const count = newTasks(player, blessStar.ownOf(player, tab), 1);
    if (count) payOut(player, [{ tagtype: 'item', no: STAR, count }], 0);
  },
});
