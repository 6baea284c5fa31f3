import type { sent } from '../../../../build/types/messages';
import { drawReward } from '../../../bag/rewards';
import { tables } from '../../../data';
import type { Player } from '../../../Player';
import { gameDay, ofToday } from '../../../pve/days';
import { refuse } from '../../../Refusal';
import { slice } from '../../../slice';
import { sendLetter } from '../../../social/mail';
import type { Guild } from '../../guilds';
import { legionOf, needLegion } from '../legion';
import { followed, livesTaken } from './lives';
import { isOn, season } from './season';
import { endTasks } from './tasks';

/** How far a player is on a map. */
interface OnMap {
  passes: number[];
  /** How long his battles took. */
  seconds: number;
  /** How hard it was when he had cleared all; 0 before. */
  star: number;
}

/** What the player has of the event that runs. */
interface Event {
  round: number;
  maps: Record<number, OnMap>;
  /** The lives whose reward he has taken. */
  lives: number[];
  /** Battles with the great boss, and the points that they have brought. */
  bossFights: number;
  points: number;
  /** Rewards that he may choose from. */
  waiting: sent.carmy_boss.PassReward[];
  /** It is over, and he has got what he had not taken. */
  isPaid: boolean;
}

interface Own extends Event {
  day: number;
  mapsUsed: number;
  bossUsed: number;
  /** By stage: the hardest that he has ever beaten. */
  best: Record<string, number>;
  /** By the number of teams: does the server fight at once? */
  skip: Record<number, number>;
  /** Plans of star stones by their numbers. */
  plans: Record<number, sent.carmy_boss.PlanItem[]>;
}

declare module '../../../slice' {
  interface State {
    legionBoss: Own;
  }
}

/** What an account begins with is of the event that runs when it first comes in. */
const NOT_BEGUN = -1;

const fresh = (round: number): Event => ({ round, maps: {}, lives: [], waiting: [], bossFights: 0, points: 0, isPaid: false });
const first = (): Own => ({ ...fresh(NOT_BEGUN), day: 0, mapsUsed: 0, bossUsed: 0, best: {}, skip: { 2: 0, 3: 0 }, plans: { 1: [] } });

export const legionBoss = slice('legionBoss', first, {
  guild: () => ({
    ...first(), maps: { 1: { passes: [1, 2], seconds: 95, star: 0 } }, best: { '1_1': 3, '1_2': 3, '1_3': 3 },
    waiting: [{ map_no: 1, pass_no: 2, reward_no: [11103, 11108, 11117] }],
  }),
});

/** What he has not taken when an event ends comes by letter. */
function settle(player: Player, { waiting, lives, round }: Own) {
  const legion = legionOf(player), taken = legion ? livesTaken(player.world, legion, round) : 0;
  const open = tables.ArmyGroupBossCnf.HpRewards.filter((_, i) => i < taken && !lives.includes(i + 1));
  const chosen = waiting.flatMap(({ reward_no = [] }) => reward_no.slice(0, 1));
  const rewards = [...[...chosen, ...open].flatMap(drawReward), ...endTasks(player)];
  if (rewards.length) sendLetter(player, '军团首领奖励', '军团首领活动已结束，这是您尚未领取的奖励，请查收。', rewards);
}

/** What the player has of the event that runs, or ended last. */
export function ownOf(player: Player): Own {
  const own = player.state.legionBoss, { world } = player, { round } = season.at(world), isOver = !isOn(world);
  if (own.round === NOT_BEGUN) Object.assign(own, { round, day: gameDay(world) });
  if (!own.isPaid && (own.round !== round || isOver)) {
    settle(player, own);
    Object.assign(own, fresh(own.round), { isPaid: true });
  }
  // Who joins while it rests has missed it.
  if (own.round !== round) Object.assign(own, fresh(round), { isPaid: isOver });
  return ofToday(own, world, { mapsUsed: 0, bossUsed: 0 });
}

/** The player's legion, while the event runs; otherwise he is refused. */
export function needEvent(player: Player): { legion: Guild; own: Own; hard: number } {
  const legion = needLegion(player);
  if (!isOn(player.world)) refuse(5060);
  return { legion, own: ownOf(player), hard: followed(player.world, legion).hard };
}
