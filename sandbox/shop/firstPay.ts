import type { sent } from '../../build/types/messages';
import { drawReward, showRewards } from '../bag/rewards';
import { tables } from '../data';
import type { Player } from '../Player';
import { gameDay } from '../pve/days';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    firstPay: {
      /** The day on which each step was reached. */
      reached: Record<number, number>;
      /** What was taken, as "step day". */
      taken: string[];
      /** How many rewards there were when the player was told of them; -1 before. */
      told: number;
    };
  }
}

/** They know all of it. */
const seen = () => ({ reached: {}, taken: [], told: 99 });
export const firstPay = slice('firstPay', () => ({ reached: {}, taken: [], told: -1 }), { rich: seen, star: seen });

/** From this level on a player has seen enough to be told of it. */
const EXPERIENCED = 19;
const READY = 1;
const TAKEN = 2;

/** All that can be taken or was. */
function rewardsOf({ state: { firstPay: { reached, taken } }, world }: Player): sent.firstpay.Reward[] {
  const today = gameDay(world);
  return Object.entries(reached).flatMap(([step, day]) =>
    tables.FirstPayData[Number(step)]!.Days.slice(0, today - day + 1).map((_, i) => (
      { id: i + 1, pay_id: Number(step), state: taken.includes(`${step} ${i + 1}`) ? TAKEN : READY }
    )));
}

/** How many rewards the client knows of. */
const known = new WeakMap<Player, number>();

function told(player: Player): sent.firstpay.S2c_First_Pay {
  const rewards = rewardsOf(player), { told } = player.state.firstPay;
  known.set(player, rewards.length);
  const isFirst = told < 0 && numberOf(player, 'Grade') >= EXPERIENCED;
  const is_new = isFirst || (rewards.length > told && rewards.some(({ state }) => state === READY)) ? 1 : 0;
  return { rmb: numberOf(player, 'TotalRechargeAmount'), is_new, rewards };
}

/** Steps that are reached begin with this day. */
function reach(player: Player) {
  const { reached } = player.state.firstPay, paid = numberOf(player, 'TotalRechargeAmount');
  for (const [step, { Rmb }] of Object.entries(tables.FirstPayData)) if (paid >= Rmb) reached[Number(step)] ??= gameDay(player.world);
}

export default handlers({
  paid(player) {
    reach(player);
    player.push(4312, told(player));
  },

  /** The next day has its reward. */
  everyMinute(player) {
    if (known.has(player) && known.get(player) !== rewardsOf(player).length) player.push(4312, told(player));
  },

  4310: (player, { is_seen }) => {
    reach(player);
    if (is_seen) player.state.firstPay.told = rewardsOf(player).length;
    return told(player);
  },

  4311: (player, { id, pay_id }) => {
    const isReady = rewardsOf(player).some((one) => one.id === id && one.pay_id === pay_id && one.state === READY);
    if (!isReady) refuse(8054);
    player.state.firstPay.taken.push(`${pay_id} ${id}`);
    showRewards(player, drawReward(tables.FirstPayData[pay_id]!.Days[id - 1]!));
    return told(player);
  },
});
