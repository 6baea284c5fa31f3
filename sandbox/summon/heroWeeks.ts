/*
 * Rewards the draws that a player makes while one hero's period runs. Progress is not counted by
 * itself: it is the lifetime number of draws less the number noted when the period was taken over.
 * `turn` moves the state to the current period and has to run before goals are read, which is why
 * `told` and the claim both start with it. The client is told on entering, every minute and after
 * a draw.
 */
import type { sent } from '../../build/types/messages';
import { heroWeeks as weeks } from '../activity/limited';
import { drawReward, showRewards } from '../bag/rewards';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';
import { sendLetter } from '../social/mail';
import { tellNews } from '../welfare/offers';
import { doneEver } from '../welfare/tasks';

declare module '../slice' {
  interface State {
    heroWeeks: {
      /** 0 before the first one. */
      hero: number;
      /**
       * Also tells periods apart: `turn` compares it with the current one.
       */
      end: number;
      /** The draws that were made before. */
      before: number;
      /**
       * Goal numbers, counted from 1.
       */
      taken: number[];
    };
  }
}

export const heroWeeks = slice('heroWeeks', () => ({ hero: 0, end: 0, before: 0, taken: [] }));

const RED = 10505;
const State = { TAKEN: 1, OPEN: 2, READY: 3 } as const;
/** So many draws bring fragments of the hero. */
const needs = [10, 25, 45, 70, 100];
/**
 * Each list runs parallel to `needs`, place by place.
 */
const rewards: Readonly<Record<number, readonly number[]>> = {
  1006: [13481, 13481, 13482, 13482, 13483], 1012: [13484, 13484, 13485, 13485, 13486], 1023: [13487, 13487, 13488, 13488, 13489],
};

function goalsOf(player: Player): sent.themeactivity.SummonGoal[] {
  // With 130 draws ever and 100 before, 30 count: the goals of 10 and 25 are ready, that of 45 is
  // still open.
  const { hero, before, taken } = player.state.heroWeeks, now_chouka_num = doneEver(player, 'draw') - before;
  // A hero without a list, such as the 0 of a new player, has no goals.
  return (rewards[hero] ?? []).map((reward_no, i) => {
    const gird_no = i + 1, need_chouka_num = needs[i]!;
    // Taken is tested first, because a taken goal still has enough draws and would look ready
    // again.
    const get_state = taken.includes(gird_no) ? State.TAKEN : now_chouka_num >= need_chouka_num ? State.READY : State.OPEN;
    return { gird_no, get_state, now_chouka_num, need_chouka_num, reward_no, rinfo: drawReward(reward_no) };
  });
}

const readyOf = (player: Player) => goalsOf(player).filter(({ get_state }) => get_state === State.READY);

/** The next hero has come: what the last one has left comes by letter. */
function turn(player: Player) {
  const { name, end } = weeks.at(player.world), own = player.state.heroWeeks;
  if (own.end === end) return;
  // Has to be read before the assignment below, which replaces the hero, the starting count and
  // the taken goals that it rests on.
  const left = readyOf(player).flatMap(({ rinfo = [] }) => rinfo);
  if (left.length) sendLetter(player, '英雄集结', '本期英雄集结已经结束，这是您达成却未领取的奖励，请查收。', left);
  Object.assign(own, { hero: Number(name), end, before: doneEver(player, 'draw'), taken: [] });
}

function told(player: Player): sent.hero_weeks.S2c_hero_weeks_ui {
  turn(player);
  showRedTip(player, RED, readyOf(player).length > 0);
  const { hero: hero_no, end: end_time } = player.state.heroWeeks;
  return { hero_no, end_time, task: goalsOf(player) };
}

const tell = (player: Player) => void tellNews(player, 4737, told(player));

export default handlers({
  enters: tell,
  everyMinute: tell,
  does: (player, deed) => void (deed === 'draw' && tell(player)),

  4735: told,

  4736(player, { gird_no }) {
    // If the period has changed since the client last looked, the number is judged by the new
    // hero's goals.
    turn(player);
    const goal = readyOf(player).find((one) => one.gird_no === gird_no) ?? refuse(5200);
    player.state.heroWeeks.taken.push(gird_no);
    showRewards(player, drawReward(goal.reward_no));
    return told(player);
  },
});
