import type { jet_throne } from '../../../build/types/messages';
import { random } from '../../../src/engine/core/random';
import { HOUR } from '../../../src/framework/util/seconds';
import { difficultyOf } from '../../../src/pve/relic/boss/difficulties';
import { RelicHelp } from '../../../src/pve/relic/RelicHelp';
import { EleType, RelicTowerMapHelper } from '../../../src/pve/relic/RelicTowerMapHelper';
import { drawReward, handOver, payOut, type Reward, showRewards } from '../../bag/rewards';
import { ready } from '../../battle/ready';
import { tables } from '../../data';
import { showRedTip, showRedTips } from '../../main/redTips';
import type { Player } from '../../Player';
import { numberOf } from '../../role/role';
import { slice } from '../../slice';
import { nextWeek } from '../days';

/** A board of the relic tower, and how far the hero is on it. */
interface Board {
  /** The power for which it was built; -1 where there is none. */
  score: number;
  hard: number;
  /** When it closes; 0 where nobody has asked yet. */
  until: number;
  cell: number;
  /** Cells that he has reached or passed, and whose event still waits. */
  left: number[];
  /** The cards of this round, and all that were ever used. */
  used: number[];
  actions: number;
  buffs: number;
  isFirst: boolean;
  /** Targets whose reward is taken. */
  taken: number[];
  /** The idle box: what is in it, the seconds that counted, and since when the next ones do. */
  box: { coins: number; seconds: number; since: number };
  /** Difficulties of the boss that have fallen, and the stars whose box is taken. */
  bosses: number[];
  bossBoxes: number[];
}

declare module '../../slice' {
  interface State {
    relic: Board & {
      isShow: boolean;
      isSkip: boolean;
      isMotion: boolean;
      wishes: number[];
      /** Guards that were ever beaten. */
      guards: number;
      logs: { time: number; ele_type: number; in_degree: number; rinfo: Reward[] }[];
    };
  }
}

const { RIVAL, BLESSING, TRIAL, GIFT, LORD } = EleType;

const none = (): Board => ({
  score: -1, hard: 0, until: 0, cell: 0, left: [], used: [], actions: 0, buffs: 0, isFirst: true, taken: [],
  box: { coins: 0, seconds: 0, since: 0 }, bosses: [], bossBoxes: [],
});
const ways = () => {
  const wishes: number[] = [GIFT, BLESSING, RIVAL, TRIAL];
  return { isShow: true, isSkip: false, isMotion: false, wishes, guards: 0, logs: [] };
};

export const relic = slice('relic', () => ({ ...none(), ...ways() }), {
  // Three cells before the last guard.
  gods: () => ({ ...none(), ...ways(), score: 1_000_000, hard: 11, cell: 87, actions: 11, buffs: 24, guards: 9, isFirst: false }),
});

const MOST_LOGS = 50;
const RedTip = { BOX: 22601, TARGETS: 22602, LOGS: 22603, BOSS: 22608 } as const;

export const cellRow = (cell: number) => tables.JetThroneDegree[cell]!;
export const isGuard = (cell: number): boolean => RelicTowerMapHelper.isGuard(cellRow(cell).EleType);
export const limitsOf = ({ score }: Pick<Board, 'score'>): [first: number, last: number] => {
  ready();
  return RelicHelp.getAreaDegreeLimitsByScore(score);
};
export const hardRow = ({ hard }: Pick<Board, 'hard'>) => tables.JetHardDegree[hard]!;

/** The board that runs now; nothing before the player has asked for one. */
export function running(player: Player) {
  const { relic } = player.state, { now } = player.world;
  if (relic.score < 0) return undefined;
  relic.until ||= nextWeek(player.world);
  relic.box.since ||= now;
  if (now < relic.until) return relic;
  close(player);
  return undefined;
}

/** The same; a new one is built for the player's power where none runs. */
export function boardOf(player: Player) {
  const old = running(player);
  if (old) return old;
  const { relic } = player.state, score = numberOf(player, 'CamAttackScore');
  const hard = Object.values(tables.JetHardDegree).findLast(({ StartScore }) => score >= StartScore)!.HardNo;
  return Object.assign(relic, none(), {
    score, hard, cell: limitsOf({ score })[0], until: nextWeek(player.world), box: { coins: 0, seconds: 0, since: player.world.now },
  });
}

/** Nothing that the player has earned is lost with it. */
function close(player: Player) {
  const { relic } = player.state, targets = targetsOf(relic).filter(({ reward_state }) => reward_state === 1);
  const rewards = [...targets.map(({ no }) => targetRow(relic, no)), ...boxesDue(relic)];
  const earned = [...emptyBox(player), ...rewards.flatMap(({ RewardNo }) => drawReward(RewardNo))];
  Object.assign(relic, none(), { isMotion: false });
  payOut(player, earned);
  tellRed(player);
  player.push(1222, {});
  tellBox(player);
}

/** For the menu: 1 nobody is on the board, 2 the hero can go on; 0 for who has used all his actions. */
export function relicStage(player: Player): number {
  const board = running(player);
  return !board ? 1 : board.actions < tables.JetThroneBase.InitCardCnt ? 2 : 0;
}

// The idle box

function fillBox(player: Player) {
  const { relic: { box, cell, until } } = player.state, at = Math.min(player.world.now, until || Infinity);
  const counted = Math.max(0, Math.min(at - box.since, HOUR * tables.JetThroneBase.MaxBoxTime - box.seconds));
  box.coins += (counted / 60) * cellRow(cell).BoxRewardCnt;
  box.seconds += counted;
  box.since = at;
  return box;
}

export function emptyBox(player: Player): Reward[] {
  const box = fillBox(player), count = Math.floor(box.coins);
  Object.assign(box, { coins: 0, seconds: 0 });
  return count ? [{ tagtype: 'jetpower', count }] : [];
}

export function boxTold(player: Player): jet_throne.S2c_MapUi {
  const board = running(player);
  if (!board) return { is_open: 0 } as jet_throne.S2c_MapUi;
  const { coins, seconds } = fillBox(player);
  return { is_open: 1, in_degree: board.cell, get_cnt: Math.floor(coins), box_time: seconds, left_time: board.until };
}

export const tellBox = (player: Player) => player.push(1223, boxTold(player));

// Targets

const targetRow = ({ hard }: Board, no: number) => tables.JetThroneTarget[hard]![no]!;

/** 0 not yet, 1 ready, 2 taken. */
export function targetsOf(board: Board): jet_throne.Target[] {
  const gained = board.cell - limitsOf(board)[0];
  return Object.entries(tables.JetThroneTarget[board.hard]!).map(([key, { DegreeCnt }]) => {
    const no = Number(key);
    return { no, reward_state: board.taken.includes(no) ? 2 : gained >= DegreeCnt ? 1 : 0 };
  });
}

export function takeTarget(player: Player, board: Board, no: number): void {
  board.taken.push(no);
  showRewards(player, drawReward(targetRow(board, no).RewardNo));
  tellRed(player);
}

/** The boss of a board. */
export const bossOn = ({ score }: Pick<Board, 'score'>) => tables.JetFinalBoss[RelicHelp.parseScore2Arena(score)]!;

/** The boxes that his stars have opened and nobody has taken. */
export function boxesDue(board: Board) {
  const { Difficulty, Reward } = bossOn(board), { bosses, bossBoxes } = board;
  const stars = Math.max(0, ...Difficulty.flatMap(({ StarCnt }) => (bosses.includes(difficultyOf(StarCnt).no) ? StarCnt : [])));
  return Reward.filter(({ StarCnt }) => StarCnt <= stars && !bossBoxes.includes(StarCnt));
}

// What the client sees

export function boardTold(player: Player): jet_throne.S2c_MapInfo {
  const board = boardOf(player), { coins, seconds } = fillBox(player), flag = (is: boolean) => (is ? 1 : 0);
  return {
    in_degree: board.cell, init_degree: board.score, hard_no: board.hard, use_step: board.used, left_cnt: board.actions,
    buff_cnt: board.buffs, get_degree: board.cell - limitsOf(board)[0], is_show: flag(board.isShow), is_skip: flag(board.isSkip),
    is_first: flag(board.isFirst), get_cnt: Math.floor(coins), box_time: seconds, left_time: board.until, ele_degree: board.left,
    guard_cnt: board.guards, pass_boss_info: board.bosses, take_star: board.bossBoxes,
  };
}

export function tellBoard(player: Player): void {
  player.push(1181, boardTold(player));
  tellRed(player);
}

export function tellRed(player: Player): void {
  const board = running(player);
  const full = !!board && fillBox(player).seconds >= HOUR * tables.JetThroneBase.MaxBoxTime;
  const isBossThere = !!board && board.cell === limitsOf(board)[1] && !board.left.includes(board.cell) && !board.bosses.length;
  showRedTips(player, {
    [RedTip.BOX]: full, [RedTip.BOSS]: isBossThere,
    [RedTip.TARGETS]: !!board && targetsOf(board).some(({ reward_state }) => reward_state === 1),
  });
}

// The hero's way

/** He goes on; what he passes by stays. */
export function walk(player: Player, card: number): void {
  const { relic } = player.state, [, last] = limitsOf(relic), to = Math.min(last, relic.cell + card);
  fillBox(player);
  for (let cell = relic.cell + 1; cell <= to; cell++) if (cellRow(cell).EleType) relic.left.push(cell);
  relic.cell = to;
  relic.actions++;
  relic.used = relic.used.length === 3 ? [] : [...relic.used, card];
}

/** He stands there, and all behind him is done. */
export function putOn(player: Player, place: number, isFree = false): void {
  const board = boardOf(player), [first, last] = limitsOf(board);
  fillBox(player);
  board.cell = Math.max(first, Math.min(last, first + place - 1));
  board.left = cellRow(board.cell).EleType && !isFree ? [board.cell] : [];
}

/** What an event has brought: blessings can also be lost. */
interface Ended {
  rinfo: Reward[];
  buffs: number;
}

/** Rewards grow with the difficulty. */
export const prizeOf = (board: Board): Reward[] =>
  drawReward(cellRow(board.cell).RewardNo ?? 0).map((one) => ({ ...one, count: Math.round(one.count * hardRow(board).RewardCoefficient) }));

const MOODY = 0.2;

/** The event on the hero's cell is over. A battle has paid already. */
export function endEvent(player: Player, paid?: readonly Reward[]): Ended {
  const { relic } = player.state, { cell } = relic, { EleType: type = 0 } = cellRow(cell);
  const isRubbish = type === GIFT && relic.buffs > 0 && random.next() < MOODY;
  const buffs = isRubbish ? -Math.min(relic.buffs, 2) : type === LORD ? 3 : type > 2 ? 1 : 0;
  const rinfo = paid ? [...paid] : isRubbish ? [] : handOver(player, prizeOf(relic));
  relic.left = relic.left.filter((one) => one !== cell);
  relic.buffs = Math.min(tables.JetThroneBase.MaxBuffCnt, relic.buffs + buffs);
  if (isGuard(cell)) relic.guards++;
  relic.logs = [{ time: player.world.now, ele_type: type, in_degree: cell, rinfo }, ...relic.logs].slice(0, MOST_LOGS);
  showRedTip(player, RedTip.LOGS, true);
  return { rinfo, buffs };
}
