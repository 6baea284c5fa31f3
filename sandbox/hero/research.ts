/*
 * Lets a player draw rewards one or ten at a time and open the chests of a progress bar that the
 * draws fill. No timer refills the free draws: leftFree compares the stored time with the clock
 * whenever it is asked, and the next free draw begins a new period. Drawing and opening a chest
 * first change the slice, then set the red point anew and build the answer from the changed state.
 */
import type { sent } from '../../build/types/messages';
import { type Bar, chestsOf, hasChest, takeFromBar } from '../bag/bar';
import { drawReward, handOver, type Reward, showRewards } from '../bag/rewards';
import { spend } from '../bag/spend';
import { tables } from '../data';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    chipResearch: Bar & {
      /** Free draws since the last ones came, and when the next ones come. */
      free: { used: number; again: number };
      records: { time: number; rinfo: Reward[] }[];
    };
  }
}

export const chipResearch = slice('chipResearch', () => ({ progress: 0, taken: [], free: { used: 0, again: 0 }, records: [] }), {
  rich: () => ({ progress: 34, taken: [10], free: { used: 0, again: 0 }, records: [] }),
});

const RED_TIP = 29301;
const KEPT = 20;

const goals = () => Object.keys(tables.ChipCallProgress).map(Number);

function leftFree({ state, world }: Player): number {
  const { free } = state.chipResearch, { FreeCnt } = tables.ChipCallBase;
  // Once `again` is reached, the old `used` no longer counts. With FreeCnt 2, used 1 and again
  // 500, one is left at 499 and two at 500.
  return free.again <= world.now ? FreeCnt : FreeCnt - free.used;
}

function infoOf(player: Player): sent.chipcall.S2c_main {
  const { chipResearch } = player.state, left_freecnt = leftFree(player);
  // It is 0 while the full number is left, as no period is running then.
  const free_time = left_freecnt < tables.ChipCallBase.FreeCnt ? chipResearch.free.again : 0;
  return { left_freecnt, free_time, progress_value: chipResearch.progress, pinfo: chestsOf(chipResearch, goals()) };
}

function takeFree(player: Player) {
  const { world, state: { chipResearch } } = player, isFirst = chipResearch.free.again <= world.now;
  // Must come before the counting. The period starts with its first free draw, not at a fixed
  // hour.
  if (isFirst) chipResearch.free = { used: 0, again: world.now + tables.ChipCallBase.FreeTime };
  chipResearch.free.used++;
}

/** Lights the red point while something is to be had for nothing. */
function tellTip(player: Player): void {
  const isOn = leftFree(player) > 0 || hasChest(player.state.chipResearch, goals());
  showRedTip(player, RED_TIP, isOn);
}

export default handlers({
  enters: tellTip,
  everyMinute: tellTip,

  1901: infoOf,

  1902: (player, { cnt }) => {
    const { chipResearch } = player.state, { ItemNo: no, ItemCnt, RewardNo } = tables.ChipCallBase;
    if (cnt !== 1 && cnt !== 10) refuse(213);
    // Ten draws are paid for in full, even while free ones are left.
    if (cnt === 1 && leftFree(player)) takeFree(player);
    else spend(player, [{ tagtype: 'item', no, count: ItemCnt * cnt }]);
    const rinfo = handOver(player, Array.from({ length: cnt }, () => drawReward(RewardNo)).flat());
    chipResearch.progress += cnt;
    // Newest first, one entry for each request and not for each draw; beyond KEPT the oldest falls
    // out.
    chipResearch.records = [{ time: player.world.now, rinfo }, ...chipResearch.records].slice(0, KEPT);
    tellTip(player);
    return { main: infoOf(player), rinfo };
  },

  1903: (player, { progress: at }) => {
    takeFromBar(player.state.chipResearch, goals(), at, 1474);
    showRewards(player, drawReward(tables.ChipCallProgress[at]!.RewardNo));
    tellTip(player);
    const { progress_value, pinfo } = infoOf(player);
    return { progress_value, pinfo };
  },

  1904: ({ state }) => ({ records: state.chipResearch.records }),
});
