/*
 * Lets a player draw once or ten times from a weighted pool, while the number of draws in the week
 * unlocks steps of a reward track. The week's state is reached through running, which starts a new
 * week on its first use, so nothing reads old counters. A draw or a claim stores its change, gives
 * the rewards and sets the red tip again.
 */
import type { sent } from '../../build/types/messages';
import { random } from '../../src/engine/core/random';
import { drawReward, handOver, showRewards } from '../bag/rewards';
import { tables } from '../data';
import { openFunctions } from '../main/functions';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { gameDay, gameWeek, nextWeek } from '../pve/days';
import { refuse } from '../Refusal';
import { pay } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';
import { sendLetter } from '../social/mail';

declare module '../slice' {
  interface State {
    divination: {
      week: number;
      drawn: number;
      taken: number[];
      /** The day of the last free draw. */
      freeDay: number;
      log: string[];
    };
  }
}

export const divination = slice('divination', () => ({ week: 0, drawn: 0, taken: [], freeDay: 0, log: [] }));

const FUNC = 1533;
const RED = 21401;
const MOST_LINES = 20;

/** This week's draws. What those of the last one had earned and was not taken comes by letter. */
function running(player: Player) {
  const own = player.state.divination, week = gameWeek(player.world);
  if (own.week === week) return own;
  // This has to be read before the counters are reset below. With steps at 10 and 30, 35 draws and
  // taken holding 10, only the step at 30 is sent.
  const left = tables.DivinationCnf.Track.filter(({ At }) => own.drawn >= At && !own.taken.includes(At));
  if (left.length) {
    sendLetter(player, '占卜奖励补发', '上周的占卜已经结束，这是您尚未领取的奖励，请查收。', left.flatMap(({ Reward }) => drawReward(Reward)));
  }
  // The stored object is changed in place; freeDay and log are left as they were, so a new week
  // brings no second free draw on the same day.
  return Object.assign(own, { week, drawn: 0, taken: [] });
}

const isFree = (player: Player) => running(player).freeDay !== gameDay(player.world);
const steps = (player: Player) =>
  tables.DivinationCnf.Track.map(({ At: at }) => ({ at, state: running(player).taken.includes(at) ? 1 : 0 }));

const told = (player: Player): sent.divination.S2c_divination_ui => ({
  progress_value: running(player).drawn, pinfo: steps(player), free: isFree(player) ? 1 : 0,
  end_time: nextWeek(player.world), log: running(player).log,
});

function light(player: Player) {
  const { drawn, taken } = running(player), waits = tables.DivinationCnf.Track.some(({ At }) => drawn >= At && !taken.includes(At));
  const isOn = openFunctions(player).includes(FUNC) && (isFree(player) || waits);
  showRedTip(player, RED, isOn);
}

const draw = () => random.pickByRate(tables.DivinationCnf.Pool, ({ Rate }) => Rate)!;

export default handlers({
  enters: light,
  everyMinute: light,

  4375: told,

  4376: (player, { cnt }) => {
    // Only a single draw can be free; ten at once are paid in full and leave the free one unused.
    const own = running(player), free = cnt === 1 && isFree(player);
    if (!openFunctions(player).includes(FUNC) || (cnt !== 1 && cnt !== 10)) refuse(9006);
    if (free) own.freeDay = gameDay(player.world);
    else pay(player, 'RealYuanBao', cnt * tables.DivinationCnf.Price);
    // Names only the first lucky item; without one the field is left out of the answer.
    const found = Array.from({ length: cnt }, draw), luck = found.find(({ Luck }) => Luck)?.ItemNo;
    own.drawn += cnt;
    // The newest lines come first, and whatever goes beyond 20 falls off the end.
    own.log = [...found.map(({ ItemNo, Num, Luck }) => `占得|C=${Luck ? '0xc4161c' : '0x1e7e03'}&T=${tables.ItemData[ItemNo]!.ItemName}×${Num}|`), ...own.log].slice(0, MOST_LINES);
    const rinfo = handOver(player, found.map(({ ItemNo: no, Num: count }) => ({ tagtype: 'item', no, count })));
    light(player);
    return { info: told(player), rinfo, ...(luck && { luck }) };
  },

  4377: (player, { at }) => {
    const own = running(player), step = tables.DivinationCnf.Track.find(({ At }) => At === at);
    if (!step || own.drawn < at || own.taken.includes(at)) return refuse(8254);
    own.taken.push(at);
    showRewards(player, drawReward(step.Reward));
    light(player);
    return { progress_value: own.drawn, pinfo: steps(player) };
  },
});
