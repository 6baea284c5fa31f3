import type { sent } from '../../build/types/messages';
import { tables } from '../data';
import type { Player } from '../Player';
import { lastWon } from '../pve/levels';
import { refuse } from '../Refusal';
import { counts, handlers, sells } from '../rules';
import { giveDiamonds } from '../shop/orders';
import { slice } from '../slice';
import { lightTasks, tasksOf, tellTasks } from './tasks';

declare module '../slice' {
  interface State {
    /** The investments in levels that the player has bought, by their type. */
    passInvest: number[];
  }
}

interface Tier {
  readonly type: number;
  readonly chargeId: number;
  /** The tasks that pay who has bought it, and those that pay everybody. */
  readonly paid: number;
  readonly free: number;
}

const { PassInvestCnf, PassInvestTwoCnf, PassInvestThreeCnf } = tables;
const TIERS: readonly Tier[] = [
  { type: 1, chargeId: PassInvestCnf[1]!.ChongZhiId, paid: 32, free: 35 },
  { type: 6, chargeId: PassInvestTwoCnf[1]!.ChongZhiId, paid: 33, free: 36 },
  { type: 7, chargeId: PassInvestThreeCnf[1]!.ChongZhiId, paid: 34, free: 37 },
];
const READY = 3;

export const passInvest = slice('passInvest', () => [], { rich: () => [1] });

const isBought = ({ state }: Player, { type }: Tier) => state.passInvest.includes(type);
const statesOf = (player: Player, type: number) => tasksOf(player, type).tasks!.map(({ status }) => status);

/** What is written down of a tier that has paid everything: asked at each won battle, so it is not looked up again. */
const rewardsOf = new Map(TIERS.map((tier) => {
  const rows = Object.entries(tables.TaskInfo).filter(([, { TaskType }]) => TaskType === tier.paid || TaskType === tier.free);
  return [tier, rows.map(([id]) => `${id} 1`)];
}));
const isDone = ({ state }: Player, tier: Tier) => rewardsOf.get(tier)!.every((reward) => state.tasks[0]?.taken.includes(reward));

/** Each comes when the one before it has paid everything. */
const isThere = (player: Player, tier: Tier): boolean => {
  const before = TIERS[TIERS.indexOf(tier) - 1];
  return !before || isDone(player, before);
};

/** All share a tab, which is there as long as one of them can still pay. */
function recordOf(player: Player, tier: Tier): sent.invest.Record | undefined {
  if (!isThere(player, tier)) return undefined;
  const waits = [tier.paid, tier.free].some((type) => statesOf(player, type).includes(READY)), isOver = isDone(player, TIERS.at(-1)!);
  return {
    invest_type: tier.type, act_state: isOver ? 2 : isBought(player, tier) ? 1 : 0, is_get: waits ? 1 : isDone(player, tier) ? 2 : 0,
  };
}

export const passRecords = (player: Player): sent.invest.Record[] => TIERS.flatMap((tier) => recordOf(player, tier) ?? []);

/** The same for one, with the tasks that belong to it; nothing for another investment. */
export function lookAtPass(player: Player, type: number): sent.invest.Record | undefined {
  const tier = TIERS.find((one) => one.type === type), record = tier && recordOf(player, tier);
  if (record) tellTasks(player, tier!.paid);
  return record;
}

const level = (player: Player) => lastWon(player)?.PassNum ?? 0;
export const goals = counts(Object.fromEntries(TIERS.flatMap((tier) => [
  [tier.paid, (player: Player) => (isBought(player, tier) ? level(player) : 0)],
  [tier.free, (player: Player) => (isThere(player, tier) ? level(player) : 0)],
])));

function tell(player: Player) {
  for (const record of passRecords(player)) player.push(4327, { record });
  lightTasks(player, TIERS.flatMap(({ paid, free }) => [paid, free]));
}

export const goods = sells(Object.fromEntries(TIERS.map((tier) => [tier.chargeId, {
  check(player: Player) {
    if (isBought(player, tier)) refuse(202);
    if (!isThere(player, tier)) refuse(4550);
  },
  deliver(player: Player) {
    if (isBought(player, tier)) return giveDiamonds(player, tier.chargeId);
    player.state.passInvest.push(tier.type);
    tellTasks(player, tier.paid);
    tell(player);
  },
}])));

export default handlers({
  claimed(player, type) {
    if (TIERS.some(({ paid, free }) => type === paid || type === free)) tell(player);
  },
});
