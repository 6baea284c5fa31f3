import type { sent } from '../../build/types/messages';
import { DAY } from '../../src/framework/util/seconds';
import { drawReward, showRewards } from '../bag/rewards';
import { tables } from '../data';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { gameDay } from '../pve/days';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';

interface Card {
  end: number;
  /** Paid towards the next one, in yuan. */
  paid: number;
  /** How many rewards were taken, and the day of the last. */
  days: number;
  takenOn: number;
}

declare module '../slice' {
  interface State {
    monthlyCards: Record<number, Card>;
  }
}

const LENGTH = 30 * DAY;
const RED = 44003;
/** One that a prepared account holds begins when it first comes in. */
const NOT_BEGUN = -1;

export const monthlyCards = slice('monthlyCards', () => ({}), {
  rich: () => ({ 1: { end: NOT_BEGUN, paid: 0, days: 3, takenOn: 0 }, 2: { end: NOT_BEGUN, paid: 0, days: 3, takenOn: 0 } }),
});

const runs = ({ state, world }: Player, id: number) => (state.monthlyCards[id]?.end ?? 0) > world.now;
const canTake = (player: Player, id: number) => runs(player, id) && player.state.monthlyCards[id]!.takenOn !== gameDay(player.world);

/** Does the player hold that card? Funds and privileges ask. */
export const holdsCard = runs;

function toldOf({ state, world }: Player, id: number): sent.monthly_card.Card {
  const { end, paid, days, takenOn } = state.monthlyCards[id]!;
  return { id, end_time: end, day_reward: takenOn === gameDay(world) ? 1 : 0, day_rewards: days, real_money: paid };
}

function told(player: Player): sent.monthly_card.S2c_Monthly_Card_UI {
  return { card_info: Object.keys(player.state.monthlyCards).map((id) => toldOf(player, Number(id))) };
}

/** The page is red while a reward waits. */
function light(player: Player) {
  showRedTip(player, RED, Object.keys(player.state.monthlyCards).some((id) => canTake(player, Number(id))));
}

export default handlers({
  enters(player) {
    for (const card of Object.values(player.state.monthlyCards)) if (card.end === NOT_BEGUN) card.end = player.world.now + LENGTH;
    light(player);
    player.push(436, told(player));
  },

  everyMinute: light,

  /** What is paid counts for both cards, until they begin. */
  paid(player, yuan) {
    const { state: { monthlyCards }, world } = player;
    for (const [key, { AccuChongZhiMoney: price }] of Object.entries(tables.MonthlyCardData)) {
      const id = Number(key), card = (monthlyCards[id] ??= { end: 0, paid: 0, days: 0, takenOn: 0 });
      if (runs(player, id)) continue;
      card.paid += yuan;
      if (card.paid >= price) Object.assign(card, { end: world.now + LENGTH, paid: 0, days: 0, takenOn: 0 });
      player.push(436, toldOf(player, id));
    }
    light(player);
  },

  399: told,

  507: (player, { id }) => {
    if (!canTake(player, id)) refuse(8001);
    const card = player.state.monthlyCards[id]!;
    card.takenOn = gameDay(player.world);
    card.days++;
    showRewards(player, drawReward(tables.MonthlyCardData[id]!.DayReward));
    light(player);
    return told(player);
  },
});
