import type { sent } from '../../build/types/messages';
import { ranks as calendar, Status } from '../activity/limited';
import type { Phase } from '../activity/calendar';
import { drawReward, showRewards } from '../bag/rewards';
import { tables } from '../data';
import { openFunctions } from '../main/functions';
import { showRedTip } from '../main/redTips';
import { some } from '../people/people';
import { ranking, toldOf, toldOfOwn } from '../people/ranks';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';
import { sendLetter } from '../social/mail';
import type { World } from '../World';

/** What the player has done for a ranking. */
interface Entry {
  round: number;
  score: number;
  /** The steps whose rewards were taken. */
  taken: number[];
  isPaid: boolean;
}

declare module '../slice' {
  interface State {
    ranks: {
      /** When the last ranking began that the player was told of. */
      announced: number;
      boards: Record<number, Entry>;
    };
  }
}

export const ranks = slice('ranks', () => ({ announced: 0, boards: {} }));

/** The rankings by their boards; the best of the others ends with `best` points, and each next one with a little less. */
const boards = {
  1: { name: 'summon', type: 28, func: 1386, red: 10915, title: '高级召唤榜', best: 100, next: 0.93 },
  2: { name: 'wish', type: 29, func: 1387, red: 10916, title: '心愿召唤榜', best: 60, next: 0.94 },
  3: { name: 'tower', type: 27, func: 1384, red: 10917, title: '命运之殿榜', best: 70, next: 0.965 },
} as const;
export const Board = { SUMMON: 1, WISH: 2, TOWER: 3 } as const;
type BoardNo = keyof typeof boards;
const BOARDS = Object.values(Board);

const OTHERS = 50;
/** They begin with so much of what they will reach. */
const FROM = 0.2;

const boardOf = (no: number) => boards[no as BoardNo] ?? refuse(9006);
const isOpen = (player: Player, no: number) => openFunctions(player).includes(boardOf(no).func);

/** The time that a board stands for now: the one that runs, the one that is announced, or the last. */
function phaseOf(world: World, no: number): { phase: Phase; status: number } {
  const { name } = boardOf(no), status = [Status.RUNNING, Status.ANNOUNCED, Status.OVER];
  const found = [0, 1, -1].map((after, i) => ({ phase: calendar.at(world, after) as Phase, status: status[i]! }));
  return found.find(({ phase }) => phase.name === name)!;
}

/** The player's entry in a ranking that runs, or nothing. */
function running(player: Player, no: number): Entry | undefined {
  const { phase, status } = phaseOf(player.world, no), { ranks } = player.state;
  if (status !== Status.RUNNING) return undefined;
  const own = ranks.boards[no];
  if (own?.round === phase.round) return own;
  settle(player, no);
  return (ranks.boards[no] = { round: phase.round, score: 0, taken: [], isPaid: false });
}

/** Where a score stands. The others get on slowly while a ranking runs; `part` of it is over. */
function standing(player: Player, no: number, score: number, part = 1) {
  const { best, next } = boardOf(no);
  const pointsOf = (place: number) => Math.floor(best * next ** place * (FROM + (1 - FROM) * part));
  const others = some(OTHERS, 280 + no).map((person, i) => ({ ...toldOf(person), point: pointsOf(i) }));
  return ranking(others, { ...toldOfOwn(player), point: score }, ({ point }) => point, OTHERS);
}

/** Pays for the place in a ranking that is over, by letter. */
function settle(player: Player, no: number) {
  const own = player.state.ranks.boards[no], { phase, status } = phaseOf(player.world, no), { type, title } = boardOf(no);
  if (!own || own.isPaid || (own.round === phase.round && status === Status.RUNNING)) return;
  own.isPaid = true;
  const left = steps(no).filter((step) => canTake(own, step)).flatMap(({ RewardNo }) => drawReward(RewardNo));
  if (left.length) sendLetter(player, `${title}奖励补发`, `${title}已经结算，这是您尚未领取的奖励，请查收。`, left);
  const { rank } = standing(player, no, own.score).own;
  // Who lacks the points for his place gets what they suffice for.
  const row = Object.values(tables.LimitRankConditionRewardConfig[type]!).find((one) => rank <= one.RankMax && own.score >= one.Condition);
  if (!rank || !row) return;
  sendLetter(player, `${title}排名奖励`, `${title}已经结算，您最终名列|C=0x1e7e03&T=第${rank}名|，这是您的奖励，请查收。`, drawReward(row.RewardNo));
}

const steps = (no: number) =>
  Object.entries(tables.LimitRankConfig[boardOf(no).type]!).map(([task, row]) => ({ task: Number(task), ...row }));
type Step = ReturnType<typeof steps>[number];
const canTake = ({ score, taken }: Entry, { task, Condition }: Step) => score >= Condition && !taken.includes(task);

/** Ends what is over, begins what is new, and shows where a reward waits. */
function look(player: Player) {
  for (const no of BOARDS) {
    settle(player, no);
    const own = isOpen(player, no) ? running(player, no) : undefined, isOn = !!own && steps(no).some((step) => canTake(own, step));
    showRedTip(player, boardOf(no).red, isOn);
    announce(player, no, !!own);
  }
}

function announce(player: Player, no: number, runs: boolean) {
  const { ranks } = player.state, { phase } = phaseOf(player.world, no);
  if (!runs || ranks.announced >= phase.start) return;
  ranks.announced = phase.start;
  player.push(4368, { board: no });
}

/** The player has summoned so many times, or cleared so many floors: it counts while that ranking runs. */
export function countPoints(player: Player, no: number, times = 1): void {
  const own = running(player, no);
  if (!own) return;
  own.score += times;
  look(player);
}

function ranksTold(player: Player, no: number): sent.limitrank.S2c_limitrank_list {
  const { phase, status } = phaseOf(player.world, no), { start, end } = phase;
  if (status === Status.ANNOUNCED) return { selfInfo: { Rank: 0, Score: 0 }, roleInfo: [] };
  const entry = player.state.ranks.boards[no], score = entry?.round === phase.round ? entry.score : 0;
  const { rows, own } = standing(player, no, score, Math.min(1, (player.world.now - start) / (end - start)));
  return {
    selfInfo: { Rank: own.rank, Score: own.point },
    roleInfo: rows.map(({ rank: Rank, photo: Photo, headframe: HeadFrame, name: Name, uid: Uid, grade: Grade, score, point }) => {
      return { Rank, Photo, HeadFrame, Name, Uid, Grade, score, point };
    }),
  };
}

export default handlers({
  enters: look,
  everyMinute: look,

  4365: (player, { board }) => ({ reward_info: running(player, board)?.taken ?? [] }),

  4366: (player, { board }) => {
    look(player);
    return ranksTold(player, board);
  },

  4367: (player, { board, task }) => {
    const own = (isOpen(player, board) && running(player, board)) || refuse(8250), step = steps(board).find((one) => one.task === task);
    if (!step || !canTake(own, step)) return refuse(8251);
    own.taken.push(task);
    showRewards(player, drawReward(step.RewardNo));
    look(player);
    return { reward_info: own.taken };
  },
});
