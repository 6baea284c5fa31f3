import type { sent } from '../../build/types/messages';
import { drawReward, type Reward, showRewards } from '../bag/rewards';
import { tables } from '../data';
import { openFunctions } from '../main/functions';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { gameDay } from '../pve/days';
import { refuse } from '../Refusal';
import { pay } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    find: {
      day: number;
      /** By row of the table: what was used on that day, and what was missed on the one before. */
      used: Record<number, number>;
      missed: Record<number, number>;
    };
  }
}

export const find = slice('find', () => ({ day: 0, used: {}, missed: {} }), {
  rich: () => ({ day: 0, used: {}, missed: { 1: 1, 2: 2, 3: 1 } }),
});

/** What can be taken back, by its row. */
export const Daily = { HOOK: 1, SWEEP: 2, REALM: 3 } as const;
const RED = 21301;

/** What was not used up can be taken back until the next day. */
function today(player: Player) {
  const own = player.state.find, day = gameDay(player.world);
  if (own.day === day) return own;
  const open = openFunctions(player), isNext = own.day === day - 1;
  if (own.day) {
    const rows = Object.entries(tables.ReBackData).filter(([, { FunId }]) => open.includes(FunId));
    own.missed = Object.fromEntries(rows.map(([id, { Count }]) => [id, Math.max(0, Count - (isNext ? (own.used[Number(id)] ?? 0) : 0))]));
  }
  return Object.assign(own, { day, used: {} });
}

/** The player has used what each day brings for nothing. */
export function countUse(player: Player, id: number, times = 1): void {
  const { used } = today(player);
  used[id] = (used[id] ?? 0) + times;
}

function told(player: Player): sent.reback.S2c_reback_ui {
  return { list: Object.entries(today(player).missed).map(([id, count]) => ({ id: Number(id), count })).filter(({ count }) => count > 0) };
}

function tell(player: Player) {
  const info = told(player), isOn = info.list!.length > 0;
  showRedTip(player, RED, isOn);
  player.push(4374, info);
}

export default handlers({
  enters: tell,

  everyMinute(player) {
    if (player.state.find.day !== gameDay(player.world)) tell(player);
  },

  4372: told,

  4373: (player, { id, whole, count: seen }) => {
    const { missed } = today(player), row = tables.ReBackData[id], count = missed[id] ?? 0;
    if (!row || count <= 0) return refuse(8253);
    // Another day has begun since he was told the price.
    if (whole && seen !== count) refuse(8256);
    if (whole) pay(player, 'RealYuanBao', row.Price * count);
    missed[id] = 0;
    showRewards(player, Array.from({ length: count }, (): Reward[] => drawReward(whole ? row.Whole : row.Part)).flat());
    tell(player);
    return told(player);
  },
});
